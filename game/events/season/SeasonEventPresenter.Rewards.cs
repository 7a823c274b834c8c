/*
 * Binds each level's row to its cell, keeps the buttons in step with the model, and hands out
 * rewards. A tap on an icon shows contents or leads to the gold ticket, while a tap on its receive
 * button grants through Gift and marks the level as taken. Both kinds of taking end in
 * ShowReceived, which refreshes the buttons. The paid side also depends on _arePaidRewardsGranted,
 * which is set when a reserved ticket is used up here.
 */
namespace Brindlecourt;

// Looking at the presents, and taking them.
public sealed partial class SeasonEventPresenter
{
    private void InitializeRewardCells()
    {
        // Rows and cells are matched by position, so the list must already have built its cells
        // from these same rows.
        foreach (var (row, cell) in _model.RewardMasters.Zip(List.Cells))
        {
            cell.FreeReward.Show(row.FreePresentIcon, row.FreeItemIds, row.FreeItemCounts);
            cell.FreeReward.OnClicked = () => OnFreeRewardClicked(row);
            cell.FreeReward.OnReceive = () => OnReceiveFreeRewardClicked(row);
            cell.PaidReward.Show(row.PaidPresentIcon, row.PaidItemIds, row.PaidItemCounts);
            cell.PaidReward.OnClicked = () => OnPaidRewardClicked(row);
            cell.PaidReward.OnReceive = () => OnReceivePaidRewardClicked(row);
        }

        List.BonusCell.OnClicked = OnBonusTreasureCellClicked;
    }

    private void RefreshRewardButtons(bool checkByPreviousLevel)
    {
        foreach (var (level, cell) in _model.RewardMasters.Select(static row => row.Level).Zip(List.Cells))
        {
            cell.FreeReward.UpdateState(_model.CanReceiveFreeReward(level, checkByPreviousLevel), _model.HasReceivedFreeReward(level));
            cell.PaidReward.UpdateState(_model.CanReceivePaidReward(level, checkByPreviousLevel), _model.HasReceivedPaidReward(level));
        }

        // On opening, the earlier ticket state decides. A ticket bought since then leaves the
        // locks in place, so that the unlock animation still has something to open.
        if (checkByPreviousLevel ? _model.IsPreviouslyGoldTicketActivated : _model.IsGoldTicketActivated)
        {
            List.HideLockIcons();
        }
    }

    private void OnFreeRewardClicked(SeasonEventRewardMasterInfo row)
    {
        if (row.HasMultipleFreeItem)
        {
            OpenContents(row.FreeItemIds, row.FreeItemCounts, "UI_SEASON_EVENT_FREE_REWARD_DESC");
        }
    }

    private void OnPaidRewardClicked(SeasonEventRewardMasterInfo row)
    {
        // Maintenance is asked first, so no purchase window opens during it. With a ticket, only a
        // reward of several items opens a list; a single item does nothing.
        if (!MaintenanceState.EnableIap)
        {
            OpenDialogOk(MaintenanceState.GetIapMaintenanceMessage() ?? "", onOk: null);
        }
        else if (NeedsGoldTicket)
        {
            OnPurchaseGoldTicket();
        }
        else if (row.HasMultiplePaidItem)
        {
            OpenContents(row.PaidItemIds, row.PaidItemCounts, "UI_SEASON_EVENT_PAID_REWARD_DESC");
        }
    }

    private void OnBonusTreasureCellClicked()
    {
        if (NeedsGoldTicket)
        {
            OnPurchaseGoldTicket();
            return;
        }

        OpenContents(
            [.. _model.BonusTreasures.Select(static row => row.ItemId)],
            [.. _model.BonusTreasures.Select(static row => row.ItemCount)],
            "SEASON_BONUS_TREASURE_CONFIRM_BODY");
    }

    private void OnReceiveFreeRewardClicked(SeasonEventRewardMasterInfo row)
    {
        // Asked again at the tap, against the current level, since the button may have been drawn
        // from an earlier state. A level already marked grants nothing.
        if (_model.CanReceiveFreeReward(row.Level, usePreviousLevel: false) && !_model.HasReceivedFreeReward(row.Level))
        {
            ShowReceived(Gift.Grant(GiftReason.SeasonFree, row.FreeItemIds, row.FreeItemCounts, () => _model.ReceiveFreeReward(row.Level)));
        }
    }

    private void OnReceivePaidRewardClicked(SeasonEventRewardMasterInfo row)
    {
        if (!_model.CanReceivePaidReward(row.Level, usePreviousLevel: false) || _model.HasReceivedPaidReward(row.Level))
        {
            return;
        }

        // UseReservation has already granted these items, so here the level is only marked and a
        // receipt built from the row; granting again would pay twice.
        if (_arePaidRewardsGranted)
        {
            _model.ReceivePaidReward(row.Level);
            ShowReceived(new Receipt(row.PaidItemIds, row.PaidItemCounts));
            AnalyticsManager.Instance.SendReceiveResourceEvent(
                row.PaidItemIds, row.PaidItemCounts, AnalyticsManager.RESOURCE_EVENT_TIMING_SEASON_EVENT_PAID);
        }
        else
        {
            ShowReceived(Gift.Grant(GiftReason.SeasonPaid, row.PaidItemIds, row.PaidItemCounts, () => _model.ReceivePaidReward(row.Level)));
        }
    }

    private void ShowReceived(Receipt receipt)
    {
        PushCanvas(RewardDialog.For(receipt));
        // Now the receive button gives way to the received mark, so the level does not offer
        // itself again behind the dialog.
        RefreshRewardButtons(checkByPreviousLevel: false);
    }

    private void OpenContents(IReadOnlyList<string> itemIds, IReadOnlyList<int> itemCounts, string bodyKey) =>
        PushCanvas(RewardContentConfirmDialog.Create(itemIds, itemCounts)).UpdateBodyText(StringMasterData.Get(bodyKey));
}
