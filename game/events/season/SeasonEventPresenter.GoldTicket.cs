using System.Collections;

namespace Brindlecourt;

// Buying the gold ticket, and what it opens.
public sealed partial class SeasonEventPresenter
{
    // Time to read that the ticket came too late, before being asked what to do with it.
    private const float ReservationQuestionDelaySeconds = 2f;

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

    private void UseReservation()
    {
        Season.InvalidateGoldTicketReservation();
        OpenPurchaseResultWindow();
    }

    private void OpenPurchaseResultWindow()
    {
        // Blocked from here on: a ticket that lives only in this window must not be lost to a second Escape.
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
