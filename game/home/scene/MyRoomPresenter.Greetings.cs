/*
 * Gives each greeting, offer and event of the home screen a public entry on the presenter. The
 * methods hold no logic: each passes the presenter on, so that the attraction can open its windows
 * through it. The Enqueue and Init methods look the attraction up by type with Find and let it
 * queue what is due, while the others open a window directly. A nullable result means that there
 * may be nothing to open.
 */
namespace Brindlecourt;

// Whatever can open at home, each by its own name. What it does lies with its gift, offer or event.
public sealed partial class MyRoomPresenter
{
    public void EnqueueLoginBonusWindowsIfNeeded() => Find<LoginBonus>().EnqueueWindows(this);

    public void EnqueueNoticeWindows() => Find<NoticeBoard>().EnqueueWindows(this);

    public void EnqueueStoryCostCompensationWindow() => Find<StoryCostCompensation>().EnqueueWindows(this);

    public void EnqueueComeBackBonusWindow() => Find<ComeBackBonus>().EnqueueWindows(this);

    public void EnqueueBalloonEventWindowIfNeeded() => Find<BalloonEvent>().EnqueueWindows(this);

    public void EnqueueSeasonEventWindowIfNeeded() => Find<SeasonEvent>().EnqueueWindows(this);

    /// <summary>
    /// Takes the same path as the Enqueue methods in spite of its name, and so do the two Init
    /// methods below.
    /// </summary>
    public void InitBankView() => Find<BankOffer>().EnqueueWindows(this);

    public void InitSaleView() => Find<SaleOffer>().EnqueueWindows(this);

    public void InitSpecialSaleView() => Find<SpecialSaleOffer>().EnqueueWindows(this);

    public void EnqueueQuotaEventWindow() => Find<QuotaEvent>().EnqueueWindows(this);

    public void EnqueueRankingEventRelatedWindows() => Find<RankingEvent>().EnqueueWindows(this);

    public void EnqueueExtraRankingRelatedWindows() => Find<ExtraRankingEvent>().EnqueueWindows(this);

    public void OnOpenDailyBonus() => DailyBonus.OnOpenDailyBonus(this);

    public StackableCanvas? OpenBankConfirmWindow() => Find<BankOffer>().Open(this);

    public StackableCanvas? OpenSaleWindow() => Find<SaleOffer>().Open(this);

    public StackableCanvas? OpenSpecialSaleWindow() => Find<SpecialSaleOffer>().Open(this);

    public StackableCanvas? OpenBalloonEventStartWindow() => BalloonEvent.OpenBalloonEventStartWindow(this);

    /// <summary>
    /// Returns no window, so it cannot serve as a queue entry as it stands, unlike the start window
    /// above.
    /// </summary>
    public void OpenBalloonEventWindow() => BalloonEvent.OpenBalloonEventWindow(this);

    public StackableCanvas? OpenSeasonEventIntroductionWindow() => SeasonEvent.OpenSeasonEventIntroductionWindow(this);

    public StackableCanvas? OpenSeasonEventPointIntroductionWindow() => SeasonEvent.OpenSeasonEventPointIntroductionWindow(this);

    public StackableCanvas? OpenSeasonEventWindow() => SeasonEvent.OpenSeasonEventWindow(this);

    public StackableCanvas? OpenQuotaEventStartWindow() => QuotaEvent.OpenQuotaEventStartWindow(this);

    public StackableCanvas? OpenRankingEventInitialGoalWindow() => Find<RankingEvent>().OpenRankingEventInitialGoalWindow(this);

    public void OpenRankingEventStartWindow() => Find<RankingEvent>().OpenRankingEventStartWindow(this);

    public StackableCanvas? OpenRankingEventWindow() => Find<RankingEvent>().OpenRankingEventWindow(this);

    public StackableCanvas? OpenExtraRankingStartWindow(ExtraRankingMasterInfo eventMaster) =>
        Find<ExtraRankingEvent>().OpenExtraRankingStartWindow(this, eventMaster);

    /// <summary>
    /// Accepts a missing event, whereas the start window above needs one.
    /// </summary>
    public StackableCanvas? OpenExtraRankingWindow(ExtraRankingMasterInfo? eventMaster) => Find<ExtraRankingEvent>().OpenExtraRankingWindow(this, eventMaster);

    /// <summary>
    /// Takes the first entry in HomeAttractions.All that is a T, and First throws if there is none.
    /// An attraction must therefore be in that list before its methods here are used. Subclasses
    /// match too: if the list held a T and a type derived from it, the earlier one would be
    /// returned.
    /// </summary>
    private static T Find<T>()
        where T : HomeAttraction => HomeAttractions.All.OfType<T>().First();
}
