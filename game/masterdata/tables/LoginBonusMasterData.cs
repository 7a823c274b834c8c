using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>When which gifts for daily visits are given.</summary>
public sealed class LoginBonusMasterData : MasterData<LoginBonusMasterInfo>
{
    public LoginBonusMasterInfo? GetCurrentBonus(int unixTime) => InfoList.FindCurrent(unixTime);
}

/// <summary>A time; the rewards of single days name it.</summary>
public sealed class LoginBonusMasterInfo : IMasterDataKey, IMasterDataPeriod
{
    [JsonPropertyName("bonus_id")] public string? BonusId { get; init; }
    [JsonPropertyName("started_at")] public int StartedAt { get; init; }
    [JsonPropertyName("finished_at")] public int FinishedAt { get; init; }

    public string? Key => BonusId;
}
