using Brindlecourt.Engine;

namespace Brindlecourt.Stages;

/// <summary>All stages that come with the game, as the build has packed them.</summary>
public static class StageLibrary
{
    private const string WaitingFolder = "PuzzleData/Waiting";

    /// <summary>
    /// In the order of their numbers, then those that wait for the stages before them, and last those that stand in for a stage
    /// that cannot be loaded.
    /// </summary>
    public static List<(string Name, PuzzleStageSetting Setting)> Load()
    {
        var archives = Directory.GetFiles(Resources.FullPath(PackedStageArchives.Folder));
        var numbered = archives.SelectMany(file => PuzzleStageArchiver.Extract(file)
                ?? throw new InvalidDataException($"{file} cannot be unpacked. Build tools/content again."))
            .Select(entry => PuzzleStageSetting.FromJson(entry.Key, PuzzleStageArchiver.DecodeJson(entry.Value))!)
            .OrderBy(setting => setting.StageNo)
            .Select(setting => (setting.StageNo.ToString(), setting));
        return [.. numbered, .. LoadFolder(WaitingFolder), .. LoadFolder(PuzzleStageSettingUtility.DefaultStageFolder)];
    }

    private static IEnumerable<(string Name, PuzzleStageSetting Setting)> LoadFolder(string folder) =>
        Directory.GetFiles(Resources.FullPath(folder)).Order(StringComparer.Ordinal)
            .Select(file => (Path.GetFileName(file).TrimStart('0'), PuzzleStageSetting.FromJson("", File.ReadAllText(file))!));
}
