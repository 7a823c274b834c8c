namespace Brindlecourt;

/// <summary>What counts in an extra ranking: moves left.</summary>
public enum ExtraRankingGoalType
{
    RemainActionCount = 1,
}
