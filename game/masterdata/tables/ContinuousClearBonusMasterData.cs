/*
 * Selects the head starts that a run of cleared stages has earned, by taking the rows of one bonus
 * group and keeping those whose clear count is reached.
 */
using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The head starts for stages cleared in a row.</summary>
public sealed class ContinuousClearBonusMasterData : MasterData<ContinuousClearBonusMasterInfo>
{
    /// <summary>
    /// A row with a null group id is left out here, so no lookup by group returns it.
    /// </summary>
    private readonly MasterDataGroups<string, ContinuousClearBonusMasterInfo> _groups = new(info => info.BonusGroupId);

    public IReadOnlyList<ContinuousClearBonusMasterInfo> GetGroup(string? bonusGroup) => _groups.Find(InfoList, bonusGroup);

    /// <summary>
    /// With steps at 1, 3 and 5, a count of 4 yields those at 1 and 3. A null or unknown group
    /// gives an empty sequence.
    /// </summary>
    public IEnumerable<ContinuousClearBonusMasterInfo> GetActiveBonuses(string? bonusGroupId, int continuousClearCount) =>
        GetGroup(bonusGroupId).Where(bonus => bonus.ClearCount <= continuousClearCount);
}

/// <summary>A head start. It stays when a higher one is reached.</summary>
public sealed class ContinuousClearBonusMasterInfo : IMasterDataKey
{
    [JsonPropertyName("id")] public string? Key { get; init; }
    [JsonPropertyName("bonus_group_id")] public string? BonusGroupId { get; init; }
    [JsonPropertyName("clear_count")] public int ClearCount { get; init; }
    [JsonPropertyName("clear_bonus_type")] public ContinuousClearBonusType BonusType { get; init; }
    /// <summary>Moves or pieces.</summary>
    [JsonPropertyName("bonus_count")] public int BonusCount { get; init; }
}
