using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>How many season points a cleared stage earns.</summary>
public sealed class SeasonEventClearPointMasterData : MasterData<SeasonEventClearPointMasterInfo>
{
    /// <summary>The last row that fits counts, so that rows with more tries stand further down.</summary>
    public int FindPoint(int groupId, PuzzleDifficultyType difficulty, int triedNum)
    {
        var stageType = difficulty switch
        {
            PuzzleDifficultyType.Hard => SeasonEventClearPointMasterInfo.StageDifficultyType.Hard,
            PuzzleDifficultyType.Ultimate => SeasonEventClearPointMasterInfo.StageDifficultyType.VeryHard,
            _ => SeasonEventClearPointMasterInfo.StageDifficultyType.Normal,
        };
        return InfoList.Where(info => info.GroupId == groupId && info.StageType == stageType)
            .LastOrDefault(info => info.TryCount <= triedNum)?.Point ?? 0;
    }
}

/// <summary>The points for a kind of stage from some number of tries on.</summary>
public sealed class SeasonEventClearPointMasterInfo : IMasterDataKey
{
    [JsonPropertyName("id")] public string Key { get; init; } = "";
    [JsonPropertyName("group_id")] public int GroupId { get; init; }
    [JsonPropertyName("_stage_type_")] public StageDifficultyType StageType { get; init; }
    [JsonPropertyName("try_count")] public int TryCount { get; init; }
    [JsonPropertyName("point")] public int Point { get; init; }

    public enum StageDifficultyType
    {
        Normal = 1,
        Hard = 2,
        VeryHard = 3,
    }
}
