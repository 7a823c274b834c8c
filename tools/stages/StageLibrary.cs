namespace Brindlecourt.Stages;

/// <summary>All stages that come with the game, as the build has packed them.</summary>
public static class StageLibrary
{
    /// <summary>
    /// In the order of their numbers, then those of the events, and last those that stand in for a stage that cannot be loaded.
    /// </summary>
    public static List<(string Name, PuzzleStageSetting Setting)> Load()
    {
        var archives = Directory.GetFiles(Resources.FullPath(PackedStageArchives.Folder));
        var packed = archives.Order(StringComparer.Ordinal).SelectMany(LoadArchive).ToList();
        var numbered = packed.Where(stage => stage.Setting.StageNo > 0).OrderBy(stage => stage.Setting.StageNo);
        var ofEvents = packed.Where(stage => stage.Setting.StageNo < 0);
        return [.. numbered, .. ofEvents, .. LoadFolder(PuzzleStageSettingUtility.DefaultStageFolder)];
    }

    /// <summary>The stages of an event have no number of their own, and are named like "balloon1/3".</summary>
    private static IEnumerable<(string Name, PuzzleStageSetting Setting)> LoadArchive(string file) =>
        from entry in PuzzleStageArchiver.Extract(file) ?? throw new InvalidDataException($"{file} cannot be unpacked. Build tools/content again.")
        let setting = PuzzleStageSetting.FromJson(entry.Key, PuzzleStageArchiver.DecodeJson(entry.Value))!
        select (setting.StageNo > 0 ? $"{setting.StageNo}" : $"{Path.GetFileNameWithoutExtension(file)}/{entry.Key}", setting);

    private static IEnumerable<(string Name, PuzzleStageSetting Setting)> LoadFolder(string folder) =>
        Directory.GetFiles(Resources.FullPath(folder)).Order(StringComparer.Ordinal)
            .Select(file => (Path.GetFileName(file), PuzzleStageSetting.FromJson("", File.ReadAllText(file))!));
}
