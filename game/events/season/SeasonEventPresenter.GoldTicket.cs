using System.Collections;

namespace Brindlecourt;

// Buying the gold ticket, and what it opens.
public sealed partial class SeasonEventPresenter
{
    // Time to read that the ticket came too late, before being asked what to do with it.
    private const float ReservationQuestionDelaySeconds = 2f;

    private bool _arePaidRewardsGranted;

    private bool NeedsGoldTicket => !_model.IsGoldTicketActivated && !_model.IsGoldTicketReserved;

    private void InitializeGoldTicket()
    {
        if (!UserDataAccessorManager.ProfileDataAccessor.IsEnableToShowShop)
        {
            _view.GoldTicket.UpdateForBannedUser();
        }
        else if (_model.IsGoldTicketActivated)
        {
            _view.GoldTicket.UpdateAsPurchased();
        }
        else
        {
            _view.GoldTicket.UpdateAsPurchasable();
        }
    }

    private void OnPurchaseGoldTicket()
    {
        var window = PushCanvasTemplate<GoldTicketPurchaseWindow>(GoldTicketPurchaseWindow.TemplatePath);
        window.OnAfterPoppedFromStack += OnGoldTicketPurchaseWindowClosed;
        window.Show(_model.EventMaster);
    }

    private void OnGoldTicketPurchaseWindowClosed()
    {
        if (Season.IsGoldTicketActivated)
        {
            Season.SyncPreviousParams();
            OpenPurchaseResultWindow();
        }
        else if (Season.IsGoldTicketReserved)
        {
            StartRoutine(AskAboutReservation());
        }
    }

    private IEnumerator AskAboutReservation()
    {
        _inputBlocker.SetActive(true);
        yield return Wait.ScreenSeconds(ReservationQuestionDelaySeconds);
        OpenDialogOkCancelWithKey("SEASON_EVENT_GOLD_TICKET_ACTIVATE_IMMEDIATE", UseReservation, _view.GoldTicket.UpdateAsPurchased)
            .OnAfterCloseAnimation += () => _inputBlocker.SetActive(false);
    }

    /// <summary>
    /// The season is over and this window is all that is left of it, so the presents are granted at once. Their buttons only show them.
    /// </summary>
    private void UseReservation()
    {
        SaveFileCache.SaveTogether(() =>
        {
            Season.InvalidateGoldTicketReservation();
            foreach (var row in _model.RewardMasters.Where(row => row.Level <= _model.CurrentLevel && !_model.HasReceivedPaidReward(row.Level)))
            {
                Gift.Grant(GiftReason.SeasonPaidAtEnd, row.PaidItemIds, row.PaidItemCounts);
            }
        });
        _arePaidRewardsGranted = true;
        OpenPurchaseResultWindow();
    }

    private void OpenPurchaseResultWindow()
    {
        // Blocked from here on: a second Escape must not close the window before its locks have opened.
        _inputBlocker.SetActive(true);
        _model.ActivateGoldTicket();
        PushCanvasTemplate<GoldTicketPurchaseResultWindow>(GoldTicketPurchaseResultWindow.TemplatePath)
            .OnAfterCloseAnimation += () => ActivateGoldTicket(checkLevelup: false);
    }

    private void ActivateGoldTicket(bool checkLevelup)
    {
        _inputBlocker.SetActive(true);
        AnalyticsManager.Instance.SendSeasonEventPurchaseGoldTicket(_model.EventMaster.EventKey, _model.CurrentLevel, _model.CurrentScore);
        List.PlayUnlockPaidRewardAnimation(() =>
        {
            _view.ShowUnlockEffect();
            _view.GoldTicket.UpdateAsPurchased();
            List.HideLockIcons();
            RefreshRewardButtons(checkLevelup);
            _inputBlocker.SetActive(false);
            if (checkLevelup)
            {
                PlayLevelUpAnimationIfNeeded();
            }

            if (!checkLevelup || !_model.HasLevelUp)
            {
                PlayBonusTreasureProgress(fromScore: 0);
            }
        });
    }
}
