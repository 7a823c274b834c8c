namespace Brindlecourt;

/// <summary>Why the player is given something.</summary>
public enum GiftReason
{
    /// <summary>The caller has not said.</summary>
    Unknown,
    Purchase,
    ItemBought,
    Present,
    VideoAd,
    VideoAdForLife,
    StageCleared,

    /// <summary>What it explains, for a player who has none.</summary>
    Lesson,
    LoginBonus,
    DailyBonus,
    ComeBackBonus,
    InitialLifeBonus,
    Story,
    StoryCostCompensation,
    SeasonFree,
    SeasonPaid,
    SeasonTreasure,

    /// <summary>The ticket came after the season's end, so all its pages are given at once.</summary>
    SeasonPaidAtEnd,
    Balloon,
    QuotaEvent,
    RankingGoal,
    RankingReward,
    ExtraRankingReward,
}
