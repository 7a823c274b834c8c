using Brindlecourt.App;

namespace Brindlecourt.Players;

// From the start window over the board to the result, or to the loss and the wait for hearts.
internal sealed partial class Traveller
{
    /// <summary>After so many tries of one stage the player takes along whatever there is, and uses tools.</summary>
    private const int TriesWithoutHelp = 3;
    private const int MostToolsInAGame = 2;

    /// <summary>The balloon sinks at a loss. From this height on, that is worth five more moves.</summary>
    private const int BalloonStageWorthRescue = 3;

    private static readonly TimeSpan LongLunch = TimeSpan.FromHours(2.5);

    // The first stage begins without a start window.
    private Game _game = new() { StageNo = 1 };

    private static PuzzleDataAccessor PuzzleData => UserDataAccessorManager.PuzzleDataAccessor;

    private static StaminaDataAccessor Stamina => UserDataAccessorManager.StaminaDataAccessor;

    private bool HasEndlessHearts => Ledger.RemainingSeconds(Goods.EndlessHearts) > 0;

    /// <summary>
    /// A good player hardly ever runs out of biscuits, and not often enough of hearts. What that has not shown by the roof is
    /// seen by leaving stages early.
    /// </summary>
    private bool WantsToLose => _game.IsBalloon
        ? !Has(Checklist.Bought(Checklist.Biscuits))
        : Has(Checklist.ExtraStage) && !_game.IsFree && !Has(Checklist.WaitAway);

    /// <summary>What its button says that the player has; none while a lock, a tick or a clock stands there instead.</summary>
    private static int? CountOn(SceneObject itemButton) =>
        itemButton.Find("Plus")!.IsActive ? 0 : itemButton.Find("Num")!.IsActive ? Goods.NumberIn(itemButton, "Text") : null;

    /// <summary>An item is only for sale to a player who has none, so each is used up until it was bought once.</summary>
    private bool WantsToUse(string item, int count, int triesBefore) =>
        !Has(Checklist.Bought(item)) ? count > 0 || CanSpend : count > 0 && triesBefore >= TriesWithoutHelp;

    private void StartStage(StackableCanvas window)
    {
        var isBalloon = window is BalloonEventPuzzleStartWindow;
        if (window.Object.GetBelow<PuzzleTutorialFocus>()?.TapTarget is { } target)
        {
            ReadLesson(window.Object);
            Tap(target);
        }
        else if (isBalloon && !WantsBalloon)
        {
            Leave();
        }
        else if (Sight.Find("StartButton", window.Object) is not { } start)
        {
            _session.Step();
        }
        else if (!LookAtEvents(window.Object) && !PackItem(window.Object, isBalloon ? 0 : PuzzleData.TriedNum))
        {
            var taken = AllIn<PuzzleSupportItemUI>(window.Object).FindAll(static button => button.Object.Find("Check")!.IsActive);
            var game = new Game { IsBalloon = isBalloon, StageNo = PuzzleData.CurrentStageNo, IsFree = HasEndlessHearts };
            Tap(start);
            if (Sight.IsCovered)
            {
                _game = game;
                taken.ForEach(button => Book(Goods.SupportItems[button.SupportItemType], -1, Checklist.Trays));
            }
        }
    }

    /// <summary>Opens the window of the order or of the tower, if that is new.</summary>
    private bool LookAtEvents(SceneObject window)
    {
        Behaviour? order = Has(nameof(QuotaEventWindow)) ? null : window.GetBelow<QuotaEventButton>();
        var tower = Has(nameof(ContinuousClearEventWindow)) ? null : window.GetBelow<ActiveContinuousClearBonusButton>();
        return (order ?? tower) is { } button && Tap(button.Object.GetBelow<Button>()!.Object);
    }

    /// <summary>Taps one item, to take it along or to buy it. False when all is packed.</summary>
    private bool PackItem(SceneObject window, int triesBefore)
    {
        foreach (var button in AllIn<PuzzleSupportItemUI>(window))
        {
            var item = Goods.SupportItems[button.SupportItemType];
            if (CountOn(button.Object) is not { } count)
            {
                continue;
            }

            Ledger.Compare(item, count, "the start window");
            if (Ledger.RemainingSeconds(Goods.EndlessOf(item)) == 0 && WantsToUse(item, count, triesBefore))
            {
                Tap(button.Object);
                return true;
            }
        }

        return false;
    }

    private void ActOnStage(PuzzlePresenter puzzle)
    {
        var lesson = World.Find<PuzzleTutorialView>();
        if (lesson?.TapTarget is { } target)
        {
            Think(PageSeconds);
            ReadLesson(lesson.Object);
            Tap(target);
        }
        else if (PuzzlePresenter.CurrentState == PuzzlePresenter.State.Cleared)
        {
            ActOnResult();
        }
        else if (MovePlayer.FindMove(puzzle) is { } move)
        {
            Think(MoveSeconds);
            if (lesson is not null)
            {
                ReadLesson(lesson.Object);
            }
            else if (!_game.IsTaught)
            {
                _game.IsTaught = true;
                PassOverLostLessons(World.Find<PuzzleStage>()!);
            }

            ActOnBoard(World.Find<PuzzleStage>()!, move, isFree: lesson is null);
        }
        else
        {
            _session.Step();
        }
    }

    /// <param name="isFree">No lesson asks for this move.</param>
    private void ActOnBoard(PuzzleStage stage, PuzzleHintInfo move, bool isFree)
    {
        var hasMoved = World.Find<PuzzlePresenter>()!.ActionCountPresenter.IsMoved;
        if (World.Find<PuzzleSubItemPresenter>()!.SelectedType is { } tool)
        {
            UseTool(stage, tool, move);
        }
        else if (isFree && hasMoved && WantsToLose)
        {
            Leave();
        }
        else if (!isFree || !hasMoved || !TakeUpTool())
        {
            _session.Note($"moves {move.TriggerPiecePosition} {move.TriggerMoveDirectionType}");
            _session.Run(MovePlayer.Do(stage, move));
        }

        if (!_game.IsBalloon && UserDataAccessorManager.ContinuousClearEventDataAccessor.GetActiveBonuses(PuzzleData.PuzzlePlayStartTime).Any())
        {
            Meet(Checklist.Tower);
        }
    }

    /// <summary>Taps one tool, to use it or to buy it.</summary>
    private bool TakeUpTool()
    {
        foreach (var (tool, item) in Goods.Tools)
        {
            var button = World.Find<PuzzleSubItemView>()!.GetUI(tool).Object;
            if (CountOn(button) is { } count)
            {
                Ledger.Compare(item, count, "its button");
                if (_game.Tools < MostToolsInAGame && !_game.IsBalloon && WantsToUse(item, count, PuzzleData.TriedNum - 1))
                {
                    return Tap(button);
                }
            }
        }

        return false;
    }

    /// <summary>Where the best move is, something is worth hitting.</summary>
    private void UseTool(PuzzleStage stage, PuzzleSubItemType tool, PuzzleHintInfo move)
    {
        var cells = stage.SlotSet.GetSlotList(PuzzleSlotType.Normal).Where(slot => PuzzleSubItemPlayer.CanUseSlot(slot, tool))
            .Where(slot => tool != PuzzleSubItemType.SwapPieces || slot.Piece is { CanReplace: true })
            .OrderBy(slot => slot.Position != move.TriggerPiecePosition).Select(static slot => slot.Position).ToList();
        _session.Note($"uses {tool}");
        if (tool == PuzzleSubItemType.SwapPieces)
        {
            var cell = cells.First(cell => DirectionTypeUtility.GetAdvancedVector2Int(cell, DirectionType.Right, 1) is var neighbor
                && cells.Contains(neighbor) && !stage.Setting.MoatSetting.ExistMoat(cell, neighbor));
            _session.Run(MovePlayer.Do(stage, new PuzzleHintInfo(cell, DirectionType.Right)));
        }
        else
        {
            _session.Run(MovePlayer.Tap(stage, cells[0]));
        }

        _session.Wait(WindowSeconds);
        if (World.Find<PuzzleSubItemPresenter>()!.IsSelected)
        {
            throw new PlayerFailure($"The board does not take the tool {tool}.");
        }

        _game.Tools++;
        Book(Goods.Tools[tool], -1, Checklist.Trays);
    }

    private void ReadLesson(SceneObject lesson)
    {
        foreach (var label in Sight.Labels(lesson))
        {
            MeetLesson(label.Text);

            // A lesson comes again after a restart, and brings its item to a player who has used them up.
            var item = Goods.Tools.FirstOrDefault(tool => PuzzleTutorialUtility.GetSubItemTutorialMessage(tool.Key) == label.Text).Value
                ?? Goods.SupportItems.FirstOrDefault(item => PuzzleTutorialUtility.GetSupportItemTutorialMessage(item.Key) == label.Text).Value;
            if (item is not null && Ledger[item] == 0)
            {
                Book(item, 1, "lesson");
            }
        }
    }

    private void MeetLesson(string text)
    {
        foreach (var key in Checklist.LessonKeys.Where(key => StringMasterData.Get(key) == text))
        {
            Meet(Checklist.Lesson(key), isNews: false);
        }
    }

    /// <summary>A lucky chain may take the pieces of a lesson. Only then may the game leave it out.</summary>
    private void PassOverLostLessons(PuzzleStage stage)
    {
        foreach (var lesson in Enum.GetValues<PuzzleBasicOperationType>().Select(static type => new PuzzleBasicOperationTutorialInfo(type)))
        {
            if (lesson.StageNo == stage.StageNo && !lesson.CanWait && !lesson.IsPossibleOn(stage))
            {
                MeetLesson(lesson.GetMessage());
            }
        }
    }

    private void ActOnResult()
    {
        if (World.Find<PuzzleClearAddCoinToBankUI>() is { } bank)
        {
            Tap("CloseButton", bank.Object);
        }
        else if (World.Find<PuzzleGetStarProductionUI>() is not { } result)
        {
            // Every other celebration is watched to its end.
            Tap(Today.Cleared % 2 == 0 ? null : Sight.Find("SkipButton"));
        }
        else if (!_game.IsOver)
        {
            // Before the order shows its presents: by then all of it is paid.
            BookResult(result.Object);
            _session.Wait(1);
        }
        else
        {
            Tap(result.Clickable ? result.Object : null);
        }
    }

    private void BookResult(SceneObject result)
    {
        var source = _game.IsBalloon ? Checklist.Balloon : Checklist.Trays;
        _game.IsOver = true;
        Book(Goods.Coin, Goods.NumberIn(result.Find("Coin")!, "Text"), source);
        Book(Goods.Star, result.Find("Star/Picture")!.IsActive ? 1 : 0, source);
        if (_game.IsBalloon)
        {
            Today.BalloonGames++;
            return;
        }

        if (PuzzleStageSettingUtility.IsDefaultStage)
        {
            throw new PlayerFailure($"Stage {_game.StageNo} was not there: a default stage has stood in for it.");
        }

        Today.Cleared++;
        Meet(Checklist.RewardFrom(Checklist.Trays), isNews: false);
        Meet(_game.StageNo > Checklist.Stages ? Checklist.ExtraStage : Checklist.Stage(_game.StageNo), isNews: _game.StageNo >= Checklist.Stages);
    }

    private void AnswerLoss(SceneObject window)
    {
        var cost = Goods.NumberIn(window, "Cost");
        var wantsMoves = _game.IsBalloon
            ? UserDataAccessorManager.BalloonEventDataAccessor.CurrentStage >= BalloonStageWorthRescue
                && World.Find<PuzzlePresenter>()!.ContinueCount < 2
            : !Has(Checklist.Bought(Checklist.Moves));
        if (!Has(Checklist.FilmForMoves) && Sight.Find("RewardAdButton", window) is not null)
        {
            WatchFilmOnce(Checklist.FilmForMoves, "RewardAdButton");
        }
        else if (wantsMoves && cost <= Ledger[Goods.Coin])
        {
            PayCoins("ContinueButton", cost, Checklist.Moves);
        }
        else
        {
            GiveUp("GiveupButton", Checklist.Loss);
        }
    }

    /// <summary>At the first tap the butler may only say what would be lost.</summary>
    private void GiveUp(string button, string thing)
    {
        var (window, hearts) = (_window!, Stamina.CalcCurrentPuzzleLife());
        var isHeartDue = Stamina.CalcPuzzleLifeRemainNextRecoverSeconds() is > 0 and <= 3;
        if (!Tap(button, window.Object) || window.CanvasStack is not null)
        {
            return;
        }

        WaitUntil(() => !window.IsAlive);
        _idleSeconds = 0f;
        Meet(thing);
        if (_game.IsBalloon)
        {
            Today.BalloonGames++;
            return;
        }

        Today.Lost++;
        var price = _game.IsFree || HasEndlessHearts ? 0 : 1;
        if (!isHeartDue && Stamina.CalcCurrentPuzzleLife() != hearts - price)
        {
            throw new PlayerFailure($"A loss that should cost {price} of {hearts} hearts has left {Stamina.CalcCurrentPuzzleLife()}.");
        }
    }

    /// <summary>Each way to a heart once; from then on a long lunch.</summary>
    private void GetHearts(SceneObject window)
    {
        if (!Has(Checklist.WaitAtHome))
        {
            WaitForHeart(window);
        }
        else if (!Has(Checklist.FilmForHeart) && Sight.Find("AdButton", window) is not null)
        {
            WatchFilmOnce(Checklist.FilmForHeart, "AdButton");
            ExpectHearts(1, "a film");
        }
        else if (!Has(Checklist.Bought(Checklist.Hearts)) && Goods.NumberIn(window, "RecoverCost") is var cost && cost <= Ledger[Goods.Coin])
        {
            PayCoins("RecoverButton", cost, Checklist.Hearts);
            ExpectHearts(Stamina.MaxPuzzleLife, "paying for all");
        }
        else
        {
            Today.MinutesWaited += LongLunch.TotalMinutes;
            Meet(Checklist.WaitAway);
            GoAway(LongLunch);
            while (Sight.Scene is not MyRoomPresenter)
            {
                Act();
            }

            // Beyond five, the bookmark makes room for a heart that was on its way.
            ExpectHearts(Math.Clamp(Stamina.CalcCurrentPuzzleLife(), 5, 6), "a long lunch");
        }
    }

    private void WaitForHeart(SceneObject window)
    {
        var seconds = Goods.SecondsOf(Sight.Labels(window).Find(static label => label.Object.Name == "RemainTime")!.Text);
        var played = Today.MinutesPlayed;
        Think(Math.Max(seconds - 2, 0));
        ExpectHearts(0, "waiting a little less than the dialog said");
        _session.Wait(3);
        ExpectHearts(1, "waiting as long as the dialog said");
        (Today.MinutesPlayed, Today.MinutesWaited) = (played, Today.MinutesWaited + (seconds / 60.0));
        Meet(Checklist.WaitAtHome);
        Leave();
    }

    private void ExpectHearts(int hearts, string after)
    {
        if (Stamina.CalcCurrentPuzzleLife() != hearts)
        {
            throw new PlayerFailure($"After {after} the player has {Stamina.CalcCurrentPuzzleLife()} hearts, not {hearts}.");
        }
    }

    /// <summary>One try of a stage.</summary>
    private sealed class Game
    {
        public int StageNo { get; init; }

        public bool IsBalloon { get; init; }

        /// <summary>It began with endless hearts.</summary>
        public bool IsFree { get; init; }

        public int Tools { get; set; }

        /// <summary>The lessons at its start are over.</summary>
        public bool IsTaught { get; set; }

        /// <summary>Its result is in the ledger.</summary>
        public bool IsOver { get; set; }
    }
}
