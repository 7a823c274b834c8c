using Brindlecourt.Engine;

namespace Brindlecourt.Stages;

/// <summary>All stages that come with the game, as the build has packed them.</summary>
public static class StageLibrary
{
    /// <summary>In the order of their numbers, and then those that stand in for a stage that cannot be loaded.</summary>
    public static List<(string Name, PuzzleStageSetting Setting)> Load()
    {
        var archives = Directory.GetFiles(Resources.FullPath(PackedStageArchives.Folder));
        var numbered = archives.SelectMany(file => PuzzleStageArchiver.Extract(file)
                ?? throw new InvalidDataException($"{file} cannot be unpacked. Build tools/content again."))
            .Select(entry => PuzzleStageSetting.FromJson(entry.Key, PuzzleStageArchiver.DecodeJson(entry.Value))!)
            .OrderBy(setting => setting.StageNo)
            .Select(setting => (setting.StageNo.ToString(), setting));
        var others = Directory.GetFiles(Resources.FullPath(PuzzleStageSettingUtility.DefaultStageFolder))
            .Order(StringComparer.Ordinal)
            .Select(file => (Path.GetFileName(file), PuzzleStageSetting.FromJson("", File.ReadAllText(file))!));
        return [.. numbered, .. others];
    }
}
