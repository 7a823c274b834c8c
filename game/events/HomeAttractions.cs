namespace Brindlecourt;

/// <summary>All that calls for the player at home, in the order in which its windows open. The live events are asked in the same order.</summary>
public static class HomeAttractions
{
    public static IReadOnlyList<HomeAttraction> All { get; } =
    [
        new LoginBonus(),
        new NoticeBoard(),
        new StoryCostCompensation(),
        new ComeBackBonus(),
        new DailyBonus(),
        new BalloonEvent(),
        new SeasonEvent(),
        new BankOffer(),
        new SaleOffer(),
        new SpecialSaleOffer(),
        new ContinuousClearEvent(),
        new QuotaEvent(),
        new RankingEvent(),
        new ExtraRankingEvent(),
    ];

    public static IReadOnlyList<LiveEvent> LiveEvents { get; } = [.. All.OfType<LiveEvent>()];
}
