using Brindlecourt.Content;

namespace Brindlecourt.Preview;

/// <summary>Reads a stage as people write it, without packing it.</summary>
internal static class StageFile
{
    public static PuzzleStageSetting Load(string file)
    {
        var problems = new Problems();
        var setting = StageReader.Read(file, problems, isTrial: true) ?? throw new InvalidDataException(string.Join('\n', problems.Lines));
        RandomMatchingPieceDeterminer.Determine(setting);
        return setting;
    }
}
