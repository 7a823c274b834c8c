using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The leagues of the ranking events, the lowest first.</summary>
public sealed class RankingEventLeagueMasterData : MasterData<RankingEventLeagueMasterInfo>
{
    /// <summary>A league that does not exist gives way to the first one.</summary>
    public RankingEventLeagueMasterInfo? GetOrDefault(int leagueId) => GetInfo($"{leagueId}") ?? InfoList.FirstOrDefault();
}

/// <summary>A league with the places that lead up or down from it.</summary>
public sealed class RankingEventLeagueMasterInfo : IMasterDataKey
{
    public const int NullLeagueId = -1;

    [JsonPropertyName("league_id")] public string Key { get; init; } = "";
    /// <summary>The same number as the key.</summary>
    [JsonPropertyName("league_id_int")] public int LeagueId { get; init; }
    /// <summary>Only this event and later ones lead into the league.</summary>
    [JsonPropertyName("condition_event_id")] public int ConditionEventId { get; init; }
    [JsonPropertyName("next_league_id_int")] public int NextLeagueId { get; init; }
    [JsonPropertyName("prev_league_id_int")] public int PrevLeagueId { get; init; }
    [JsonPropertyName("name_key")] public string? NameKey { get; init; }
    /// <summary>The last place that leads up; 0: none does.</summary>
    [JsonPropertyName("up_limit")] public int UpLimit { get; init; }
    /// <summary>The first place that leads down; 0: none does.</summary>
    [JsonPropertyName("down_limit")] public int DownLimit { get; init; }

    public static bool IsValidLeague(int leagueId) => leagueId != NullLeagueId;

    public string GetLeagueIconName() => $"LeagueIcon{LeagueId}";
}
