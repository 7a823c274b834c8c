/*
 * Turns the text of a stage into a playable board by sending it through the same packing step that
 * stage files take. Read writes the text to a new temporary folder, packs it and loads the result,
 * and MakeBoard builds the board from that.
 */
using Brindlecourt.Content;
using Brindlecourt.Engine;

namespace Brindlecourt.Preview;

/// <summary>Makes a stage from text as it stands in a stage file, and its board.</summary>
internal static class StageText
{
    public static PuzzleStage MakeBoard(string text, SceneObject? parent = null)
    {
        // The services are made before the board that is to work with them.
        Templates.Make("Prefab/Puzzle/PuzzleBoardServices");
        var setting = Read(text);
        RandomMatchingPieceDeterminer.Determine(setting);
        return PuzzleStageCreator.Create(new SceneObject("StageParent", parent), setting);
    }

    private static PuzzleStageSetting Read(string text)
    {
        var folder = Directory.CreateTempSubdirectory("preview").FullName;
        Directory.CreateDirectory(Path.Combine(folder, "stages", "default"));
        File.WriteAllText(Path.Combine(folder, "stages", "default", "preview.stage"), text);
        var problems = new Problems();
        // The folder is new for each call, so there is no earlier output that could pass for
        // unchanged. A single problem is enough to throw, with all the lines in the message.
        new StagesStep().PackIfChanged(folder, Path.Combine(folder, "out"), problems);
        return problems.Count > 0
            ? throw new InvalidDataException(string.Join('\n', problems.Lines))
            : PuzzleStageSetting.FromJson("", File.ReadAllText(Path.Combine(folder, "out", "PuzzleData", "DefaultStageSetting", "preview")))!;
    }
}
