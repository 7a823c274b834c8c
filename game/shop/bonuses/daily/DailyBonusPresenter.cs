/*
 * Show builds the slices and sets the wheel turning, and the play button starts the film. A
 * watched film leads to the draw, the draw to the stop, and the end of the stop to the payment.
 * Once the stop has begun, IsRouletteStopping bars a second film, a second draw and a decline.
 */
namespace Brindlecourt;

/// <summary>Draws the prize after a whole film, steers the wheel to it, and pays it when the wheel stands.</summary>
public sealed class DailyBonusPresenter : VideoOfferPresenter
{
    [FromTemplate] private DailyBonusView _view = null!;

    private DailyBonusMasterInfo _bonusMaster = null!;
    private List<DailyBonusItemMasterInfo> _items = [];

    protected override string Timing => "daily_bonus";

    private static DailyBonusDataAccessor Bonus => UserDataAccessorManager.DailyBonusDataAccessor;

    protected override void OnCreate()
    {
        _view.OnPlay = OnPlayVideoAd;
        _view.OnClosed = OnBack;
        BGMManager.Instance.Play(AssetAddressUtility.BgmNameToAddress("DailyBonus"));
    }

    public void Show(DailyBonusMasterInfo bonusMaster)
    {
        _bonusMaster = bonusMaster;
        Bonus.ResetIfNeeded(bonusMaster);
        _items = DailyBonusDataAccessor.GetItems(bonusMaster);
        _view.InitializeRouletteCells(_items);
        _view.StartRoulette();
    }

    protected override void OnDeclined()
    {
        if (!_view.IsRouletteStopping)
        {
            RemoveFromStack();
        }
    }

    protected override void OnPlayingChanged(bool isPlaying) => _view.IsMuteRouletteSe = isPlaying;

    protected override void OnApologized() => OnBack();

    protected override void OnWatched() => StopRoulette();

    private void OnPlayVideoAd()
    {
        if (!_view.IsRouletteStopping)
        {
            PlayRewardAd();
        }
    }

    private void StopRoulette()
    {
        // DrawItem returns null when there is nothing to draw; the wheel then turns on and nothing
        // is paid.
        if (!_view.IsRouletteStopping && Bonus.DrawItem(_bonusMaster, UserDataAccessorManager.ProfileDataAccessor.UserId) is { } drawn)
        {
            // The index counts within _items, the list the slices were built from, so it is also
            // the number of the slice.
            _view.StopRoulette(_items.FindIndex(item => item.Id == drawn.Id), () => ReceiveItem(drawn));
        }
    }

    private void ReceiveItem(DailyBonusItemMasterInfo item)
    {
        // The saved id and time shape the next draw: the id is passed over if there are others,
        // and the time goes into the seed.
        var receipt = Gift.Grant(GiftReason.DailyBonus, item.ItemIds, item.ItemCounts, () => Bonus.ReceiveBonus(item.Id, ServerTime.UnixTimeNow));
        PushCanvas(RewardDialog.For(receipt)).OnAfterCloseAnimation = RemoveFromStack;
    }
}
