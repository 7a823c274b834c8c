/*
 * Opens on the state seen last and then runs a chain of animations towards the current one, each
 * step starting the next from its callback. A newly active gold ticket goes first, then a
 * level-up, then the clear window, then the bonus treasures. _model supplies previous and current
 * values, and the list and bar only draw them. _inputBlocker is shared by all the steps: whoever
 * switches it on must see that it goes off again, or the window cannot be closed.
 */
namespace Brindlecourt;

/// <summary>
/// Shows the season as the player saw it last, then plays what has happened since: the gold ticket's locks, the new level, the
/// last page, the treasures.
/// </summary>
public sealed partial class SeasonEventPresenter : WindowPresenter
{
    [FromTemplate] private SeasonEventView _view = null!;

    /// <summary>Takes all taps, and the back key, while something plays.</summary>
    [FromTemplate] private SceneObject _inputBlocker = null!;

    /// <summary>
    /// Set by Show; the handlers bound in OnCreate read it, so Show must come before any tap.
    /// </summary>
    private SeasonEventData _model = null!;

    private static UserSeasonEventDataAccessor Season => UserDataAccessorManager.SeasonEventDataAccessor;

    private SeasonEventRewardContainer List => _view.CellContainer;

    private SeasonEventProgressBar Bar => _view.ProgressBar;

    protected override void OnCreate()
    {
        _view.OnInfoClicked = OnOpenIntroductionWindow;
        _view.OnPointInfoClicked = OnOpenPointIntroductionWindow;
        _view.OnClosed = OnBack;
        _view.GoldTicket.OnPurchase = OnPurchaseGoldTicket;
    }

    public void Show(SeasonEventMasterInfo season)
    {
        _model = new SeasonEventData(season);
        _view.UpdateTitle(StringMasterData.Get(season.TitleKey));
        _view.UpdateFinishTime(season.FinishedAt);
        InitializeGoldTicket();

        var index = _model.FindLevelIndexInRewards(_model.PreviousLevel);
        // Creates the cells, so it comes before the steps below that fill, refresh and scroll to
        // them.
        List.InitializeCell(_model.RewardMasters, index);
        InitializeRewardCells();
        RefreshRewardButtons(checkByPreviousLevel: true);
        List.ScrollTo(index, animate: false);
        Bar.UpdateLevel(_model.GetNextLevel(_model.PreviousScore));
        Bar.UpdateProgress(_model.CalcScoreInSection(_model.PreviousScore));
        if (_model.IsClearedPreviously)
        {
            List.HideLevelLine();
        }

        // The ticket branch does not skip the others: checkLevelup makes its callback go on to the
        // level-up or the treasures once the locks are open.
        if (_model.IsGoldTicketActivated && !_model.IsPreviouslyGoldTicketActivated)
        {
            ActivateGoldTicket(checkLevelup: true);
        }
        else if (_model.IsClearedPreviously)
        {
            PlayBonusTreasureProgress(_model.PreviousScore);
        }
        else
        {
            PlayLevelUpAnimationIfNeeded();
        }
    }

    public override void OnBack()
    {
        // While the blocker is on, back and the close button do nothing, so a running chain keeps
        // its window.
        if (!_inputBlocker.IsActiveItself)
        {
            RemoveFromStack();
        }
    }

    private void OnOpenIntroductionWindow() =>
        PushCanvasTemplate<SeasonEventIntroductionWindow>(SeasonEventIntroductionWindow.TemplatePath).Show(_model.EventMaster);

    private void OnOpenPointIntroductionWindow() =>
        PushCanvasTemplate<SeasonEventPointIntroductionWindow>(SeasonEventPointIntroductionWindow.TemplatePath).Show(_model.EventMaster);

    private void PlayLevelUpAnimationIfNeeded()
    {
        if (_model.HasLevelUp)
        {
            PlayLevelUpAnimation();
        }
        else if (_model.PreviousScore < _model.CurrentScore)
        {
            // Both scores lie in the same level here, so one run of the bar is enough and input
            // stays free. With no gain, nothing plays.
            Bar.PlayProgressAnimation(_model.CalcScoreInSection(_model.PreviousScore), _model.CalcScoreInSection(_model.CurrentScore));
        }
    }

    private void PlayLevelUpAnimation()
    {
        _inputBlocker.SetActive(true);
        var before = _model.CalcScoreInSection(_model.PreviousScore);
        // The bar fills up for the old level before the list moves. Several levels gained at once
        // still fill it only once, and the line goes straight to the current level.
        Bar.PlayProgressAnimation(before, before.Full, () =>
        {
            List.PlayLevelUpAnimation(_model.FindLevelIndexInRewards(_model.CurrentLevel), _model.IsCleared, FinishLevelUp);
            AnalyticsManager.Instance.SendSeasonEventLevelup(
                _model.EventMaster.EventKey, _model.CurrentLevel, _model.CurrentScore, _model.IsGoldTicketActivated);
        });
    }

    private void FinishLevelUp()
    {
        // From here the buttons follow the current level. Refreshed any earlier, they would offer
        // rewards before the line had reached them.
        RefreshRewardButtons(checkByPreviousLevel: false);
        var section = _model.CalcScoreInSection(_model.CurrentScore);
        Bar.UpdateLevel(_model.GetNextLevel(_model.CurrentScore));
        // The label now names the next level, so the bar starts again from empty. The blocker goes
        // off without waiting for this run.
        Bar.PlayProgressAnimation(section.Empty, section);
        _inputBlocker.SetActive(false);
        if (_model.IsCleared)
        {
            OpenEventClearWindow();
        }
    }

    private void OpenEventClearWindow()
    {
        var window = PushCanvasTemplate<SeasonEventClearWindow>(SeasonEventClearWindow.TemplatePath);
        window.Show(showGoldTicketButton: !_model.IsGoldTicketActivated);
        window.OnPurchaseGoldTicket = OnPurchaseGoldTicket;
        // Runs behind the clear window, starting the treasure bar from 0 as the level bar no
        // longer applies.
        PlayBonusTreasureProgress(fromScore: 0);
    }

    /// <summary>Pays one treasure after the other for as long as the saved points last.</summary>
    private void PlayBonusTreasureProgress(int fromScore)
    {
        // Escape may close this window while a treasure's dialog is still closing.
        if (CanvasStack is null || !_model.IsBonusTreasureStarted())
        {
            return;
        }

        // Input is blocked only if a treasure is due, because only then is there a callback to
        // release it.
        var canReceive = _model.CanReceiveBonusTreasure();
        _inputBlocker.SetActive(canReceive);
        Bar.ShowBonusTreasureIcon();
        Bar.PlayProgressAnimation(
            _model.CalcBonusTreasureProgress(fromScore), _model.CalcBonusTreasureProgress(Season.CurrentScore), canReceive ? ReceiveBonusTreasure : null);
    }

    private void ReceiveBonusTreasure()
    {
        // Released first, so that the window can still be closed when no treasure comes back and
        // the chain stops here.
        _inputBlocker.SetActive(false);

        // In one write with the points that it costs.
        var receipt = SaveFileCache.SaveTogether(() => _model.ReceiveBonusReward() is not { } treasure ? null
            : Gift.Grant(GiftReason.SeasonTreasure, treasure.ItemId, treasure.ItemCount));
        if (receipt is not null)
        {
            // Closing the dialog starts the next round, which blocks input again if the remaining
            // points pay for another treasure.
            PushCanvas(RewardDialog.For(receipt)).OnAfterCloseAnimation += () => PlayBonusTreasureProgress(fromScore: 0);
        }
    }
}
