using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>Which archive holds which stages, and how far each group of players can go.</summary>
public sealed class PuzzleStageSettingCatalog
{
    private readonly Dictionary<string, Archive> _stageToArchives = [];

    [JsonPropertyName("_archives")] public List<Archive> Archives { get; init; } = [];

    /// <summary>The last stage for players who are in no group.</summary>
    [JsonPropertyName("_maxStageGroupDefault")] public int MaxStageGroupDefault { get; init; }
    [JsonPropertyName("_groupA")] public StageGroup StageGroupA { get; init; } = new();
    [JsonPropertyName("_groupB")] public StageGroup StageGroupB { get; init; } = new();
    [JsonPropertyName("_groupC")] public StageGroup StageGroupC { get; init; } = new();
    [JsonPropertyName("_groupD")] public StageGroup StageGroupD { get; init; } = new();

    /// <summary>The first archive that lists the stage; empty when none does.</summary>
    public string GetArchiveName(string stageName)
    {
        if (_stageToArchives.Count == 0)
        {
            foreach (var archive in Archives)
            {
                foreach (var stageNo in archive.Stages)
                {
                    _stageToArchives.TryAdd(PuzzleStageSettingUtility.GetStageSettingName(stageNo), archive);
                }
            }
        }

        return _stageToArchives.GetValueOrDefault(stageName)?.ArchiveFileName ?? "";
    }

    /// <summary>A file with stages.</summary>
    public sealed class Archive
    {
        [JsonPropertyName("_archiveFileName")] public string ArchiveFileName { get; init; } = "";
        [JsonPropertyName("_archiveHash")] public string ArchiveHash { get; init; } = "";
        [JsonPropertyName("_stages")] public List<int> Stages { get; init; } = [];
    }

    /// <summary>Players who can go to another last stage than the others.</summary>
    public sealed class StageGroup
    {
        [JsonPropertyName("_maxStage")] public int MaxStage { get; init; }
        [JsonPropertyName("_userIds")] public List<int> UserIds { get; init; } = [];
    }
}
