/*
 * Plays the game through its screen, one deed at a time, towards an errand. Follow looks at what
 * lies on top (store sheet, cover, window, stage or scene) and passes it to Answer, PlayOn or
 * WalkOn, which tap the first reachable button that the errand's list in Roads offers. FindHome
 * and GoOnWithStory repeat such deeds through Pursue until a goal is reached or the patience is
 * used up, which counts as a freeze. Nothing is remembered between deeds: each one is decided by
 * the screen and the dice, so a hand can carry on after the game was started anew.
 */
using System.Collections;
using System.Numerics;
using Brindlecourt.App;

namespace Brindlecourt.Players;

/// <summary>
/// Each value needs an entry in Roads, also an empty one, because Answer and WalkOn look it up by
/// index and a missing key throws.
/// </summary>
internal enum Errand
{
    /// <summary>
    /// Its list of roads is empty, so no button leads on and Answer mostly ends in Leave. In the
    /// store sheet it cancels where the other errands buy.
    /// </summary>
    Home,
    Stage,
    Balloon,
    Story,
    Shopping,
    Season,
    Rankings,
    /// <summary>
    /// Besides its roads it taps support items in the start window and sub items during a stage.
    /// </summary>
    Tools,
    /// <summary>
    /// Says OK to plain dialogs in whatever scene they appear, so questions met on the way are
    /// confirmed and not left.
    /// </summary>
    Account,
}

/// <summary>Does what the screen asks for, on the way to something. If it cannot get home while all is well, the game is frozen.</summary>
internal sealed class SensibleHand(Session session, Dice dice, Outset outset, Troubles troubles)
{
    /// <summary>A long stage, every greeting of the home and a maintenance window's five minutes fit into this together.</summary>
    private const double PatienceSeconds = 900;

    /// <summary>
    /// Bounds one call of MovePlayer.Play on the screen's clock, so a board that never settles
    /// gives control back to Follow.
    /// </summary>
    private const double MoveSeconds = 8;

    /// <summary>The buttons that lead on, those of the innermost window first.</summary>
    private static readonly Dictionary<Errand, string[]> Roads = new()
    {
        [Errand.Home] = [],
        [Errand.Stage] = ["StartButton", "ContinueButton", "RewardAdButton", "AdButton", "RecoverButton", "PuzzleButton"],
        [Errand.Balloon] = ["StartButton", "RecoverButton", "PlayButton", "BalloonEventButton", "PuzzleButton"],
        [Errand.Tools] = ["BuyButton", "PurchaseButton", "StartButton", "RewardAdButton", "PuzzleButton"],
        [Errand.Account] = ["PresentButton", "ReceiveButton", "MigrationCodeButton", "RestoreButton", "DeleteUserButton", "ConfigButton"],
        [Errand.Story] = ["PlayButton", "StoryButton"],
        [Errand.Shopping] = ["ReceiveButton", "BuyButton", "PurchaseButton", "SeasonEventButton", "BankStateButton", "SaleButton",
            "SpecialSaleButton", "DailyBonusButton", "AddButton"],
        [Errand.Season] = ["ReceiveButton", "PurchaseButton", "SeasonEventButton", "PuzzleButton"],
        [Errand.Rankings] = ["HistoryButton", "RankingButton", "RankingEventButton", "ExtraRankingButton"],
    };

    /// <summary>
    /// The mansion is asked for separately because it is shown within the same scene. The last test
    /// makes sure that the way into a stage can be reached.
    /// </summary>
    private static bool IsHomeAtRest =>
        Sight.Scene is MyRoomPresenter && Sight.TopWindow is null && !Sight.IsCovered && World.Find<MansionView>() is null
        && Sight.Find("PuzzleButton") is not null;

    /// <summary>Without closing the program, unless the game itself asks for that.</summary>
    public void FindHome()
    {
        // The goal opens and closes windows itself, so reaching it means more than that the home
        // is visible.
        Pursue(Errand.Home, IsHomePlayable, "a home that can be played");
        session.Wait(1);
        // Something may have opened during the second of waiting. The flaws are looked for only if
        // the home is still at rest, since FindFlawOfHome relies on its view being there.
        if (IsHomeAtRest && FindFlawOfHome() is { } flaw)
        {
            throw new PlayerFailure($"The home can be played, but {flaw}.");
        }
    }

    /// <summary>Whoever has the stars gets to the next step, also when a room's end was cut short.</summary>
    public void GoOnWithStory()
    {
        var progress = UserDataAccessorManager.StoryProgressDataAccessor;
        // The stars are compared with the highest cost among the stories, so they suffice
        // whichever story comes next. With costs of 1 and 3, two stars are not enough and the
        // method returns without a deed.
        var (stories, stars) = (MasterDataAccessor.StoryConditionMaster.InfoList,
            UserDataAccessorManager.CurrencyDataAccessor.GetValue(CurrencyType.StoryCostStar));
        var steps = CountSteps();
        if (!progress.IsStoryFinished(stories[^1].StoryKey) && stars >= stories.Max(progress.CalcStoryCost))
        {
            Pursue(Errand.Story, () => CountSteps() > steps, "the next step of the story");
        }

        // The sum runs over all stories, so a step in any one of them counts as progress.
        int CountSteps() => stories.Sum(static story => UserDataAccessorManager.StoryProgressDataAccessor.GetStoryProgress(story.StoryKey));
    }

    /// <summary>One deed, and a moment for the screen to answer.</summary>
    public void Follow(Errand errand)
    {
        if (World.Find<SystemOverlay>() is { } overlay)
        {
            // The tap is made for its effect and the result dropped. Other overlays are only
            // waited for, and while one is there nothing below it is touched.
            _ = overlay is StoreSheet && Tap(overlay.Object, errand == Errand.Home ? "CancelButton" : "BuyButton");
        }
        else if (Sight.IsCovered || ConnectingView.IsConnecting)
        {
            session.Step();
        }
        else if (Sight.TopWindow is { } window)
        {
            Answer(window, errand);
        }
        else if (Sight.Scene is PuzzlePresenter puzzle)
        {
            PlayOn(puzzle, errand);
            // PlayOn waits or steps in each of its branches, so the pause at the end is left out.
            return;
        }
        else
        {
            WalkOn(errand);
        }

        session.Wait(dice.Between(0.2f, 0.6f));
    }

    /// <summary>
    /// Gives the first flaw in this order, or null. The order matters: the later tests use the room
    /// that the first one has found alive.
    /// </summary>
    private static string? FindFlawOfHome() =>
        World.Find<MyRoomView>()!.LoadedRoom is not { IsAlive: true } room || World.FindAll<RoomAssetView>().Count != 1 ? "it does not show one room"
        : room.Object.Position != Vector2.Zero || room.Object.LocalScale != Vector2.One
            || Camera.Main!.Object.Position != Vector2.Zero ? "the room is out of its place"
        : World.Find<SceneTransitionFader>() is { Alpha: > 0f } ? "it is dark"
        : room.AllCharacters.DistinctBy(static figure => figure.Object.Name).Count() != room.AllCharacters.Count() ? "somebody stands in it twice"
        : Sight.Targets().All(static target => target.Object.GetAbove<ResourceHeader>() is null) ? "its header is gone"
        : null;

    /// <summary>
    /// Only the words before the first placeholder are compared, as the rest is filled in at run
    /// time: of "Code {0} failed" a label has to start with "Code ".
    /// </summary>
    private static bool Says(StackableCanvas? window, string textKey) =>
        window is DialogBox && StringMasterData.Get(textKey).Split('{')[0] is var words
        && Sight.Labels(window.Object).Any(label => label.Text.StartsWith(words, StringComparison.Ordinal));

    private void Pursue(Errand errand, Func<bool> isReached, string goal)
    {
        // The spans of the rounds are added up instead of setting one deadline, so a round that
        // restarts the game costs no patience.
        for (var waited = 0.0; waited < PatienceSeconds;)
        {
            // Taken before the goal is tested, because that test may itself tap and wait, and its
            // time has to count too.
            var start = Time.ScreenNow;
            if (isReached())
            {
                return;
            }

            if (!CloseIfAsked())
            {
                Follow(errand);
                waited += Time.ScreenNow - start;
            }
        }

        throw new PlayerFailure($"The game is frozen: all is well, and {PatienceSeconds} s of sensible deeds have not led to {goal}.");
    }

    /// <summary>Its two ways on both open, and close again.</summary>
    private bool IsHomePlayable() =>
        IsHomeAtRest
        && OpensAndCloses("PuzzleButton", static window => window is PuzzleStartConfirmationWindow or PuzzleLifeShortageDialog)
        && OpensAndCloses("StoryButton", static window => window is StoryListWindow);

    /// <summary>
    /// True only if the expected window came up within a second and the home was at rest again
    /// after at most ten deeds.
    /// </summary>
    private bool OpensAndCloses(string button, Func<StackableCanvas?, bool> isExpected)
    {
        Tap(null, button);
        session.Wait(1);
        if (!isExpected(Sight.TopWindow))
        {
            // A wrong window is left open here. The next deed of Pursue deals with it, and the
            // goal is then tested from the start.
            return false;
        }

        // A lesson in the start window leads into the stage, and a present in the list may lead to the mansion.
        for (var deeds = 0; deeds < 10 && !IsHomeAtRest; deeds++)
        {
            Follow(Errand.Home);
        }

        return IsHomeAtRest;
    }

    /// <summary>After a deletion of the account the game has said goodbye, or tells to remove the save.</summary>
    private bool CloseIfAsked()
    {
        // Asked first, so the save is removed even if the game wants to quit as well.
        if (Says(Sight.TopWindow, "API_ERROR_6"))
        {
            session.Note("removes the save, as the game says");
            new Disk().DeleteFolder(SaveFile.Folder);
        }
        else if (!World.Current.IsQuitAsked && !Says(Sight.TopWindow, "UI_DELETE_USER_SUCCESS"))
        {
            return false;
        }

        // While all is well StrikeIfDue does not answer a wish to quit, so it is done here. Called
        // directly and not through End, it throws no ProgramEnded, and the pursuit goes on in the
        // new program.
        troubles.CloseAndStart(TimeSpan.Zero);
        return true;
    }

    private void Answer(StackableCanvas window, Errand errand)
    {
        // The first case that fits wins, and some guards do the deed themselves: a guard that taps
        // ends in a bare break, one that finds nothing to tap lets the later cases try. Moving a
        // case therefore changes what is tapped.
        switch (window)
        {
            case UserNameInputWindow:
                Tap(window.Object, "InputField");
                session.Type("Jo");
                Tap(window.Object, "OkButton");
                break;
            case DeviceMigrationInputWindow when errand != Errand.Home:
                session.Type($"{outset.Friend.UserId}");
                session.Press(Key.Tab);
                session.Type(outset.Friend.Code, "the friend's code");
                Tap(window.Object, "RestoreButton");
                break;
            case DialogBox when Sight.Scene is LanguageSelectPresenter:
            case DialogBox when errand == Errand.Account || (errand is Errand.Shopping or Errand.Season && Sight.Scene is MyRoomPresenter):
            case TermsOfServiceConfirmDialog or StorySelectDialog:
                Tap(window.Object, "OkButton", "AgreeButton", "Choice1");
                break;
            case RoomClearWindow:
            case CommonConfigWindow when errand == Errand.Account && Tap(window.Object, dice.OneOf(Roads[errand])):
            // With an item to tap, the roads below get their turn in 0.3 × 0.85 = 25.5 of 100
            // deeds, so several items may be tapped before the start.
            case PuzzleStartConfirmationWindow when errand == Errand.Tools && dice.Percent(70) && TapOneOf<PuzzleSupportItemUI>():
            case DailyBonusWindow when errand != Errand.Home && Tap(window.Object, "RewardAdButton"):
                break;
            case StoryWindow when dice.Percent(20):
                Tap(window.Object, "SkipButton");
                break;
            // Stories and dialogs are kept out, so those not handled above are left. The remaining
            // 15 of 100 let the hand turn back now and then.
            case not (StoryWindow or DialogBox) when dice.Percent(85) && Tap(window.Object, Roads[errand]):
                break;
            // Searches the whole screen, not just the window.
            case EventProgressWindow when Tap(null, "GetStarProductionUI", "CloseButton"):
            case PuzzleStartConfirmationWindow when Tap(window.Object, "TargetButton"):
                break;
            default:
                Leave(window);
                break;
        }
    }

    private void Leave(StackableCanvas window)
    {
        // Back is pressed in at least 70 of 100 cases, and also when neither button can be
        // reached.
        if (!(dice.Percent(30) && Tap(window.Object, "CloseButton", "CancelButton")))
        {
            session.Press(Key.Back);
        }
    }

    private void PlayOn(PuzzlePresenter puzzle, Errand errand)
    {
        // Comes before the other branches, so a tool in hand is used before another is picked or a
        // move is tried.
        if (World.Find<PuzzleUsingSubItemView>() is not null)
        {
            UseTool();
        }
        else if (errand == Errand.Tools && dice.Percent(40) && TapOneOf<PuzzleSubItemUI>())
        {
            session.Wait(0.4);
        }
        else if (PuzzlePresenter.CurrentState == PuzzlePresenter.State.Cleared)
        {
            Tap(null, "SkipButton", "GetStarProductionUI", "CloseButton");
            session.Wait(0.3);
        }
        else
        {
            session.Note($"looks for a move, with {puzzle.ActionCountPresenter.CurrentValue} left");
            session.Run(Within(MoveSeconds, MovePlayer.Play(moves: 1)));
            session.Step();
        }
    }

    /// <summary>That of a lesson cannot be put away.</summary>
    private void UseTool()
    {
        var slots = World.Find<PuzzleStage>()!.SlotSet;
        var cell = new Vector2Int(dice.Between(0, slots.PositionMax.X), dice.Between(0, slots.PositionMax.Y));
        // The drag ends on the neighbour with X one higher: from cell (2, 5) to (3, 5).
        var (from, to) = (PixelOf(cell), PixelOf(new Vector2Int(cell.X + 1, cell.Y)));
        session.Note($"uses the tool at {cell}");
        session.Run(Finger.Drag(from, to, 0.15f));
        session.Wait(0.3);

        Vector2 PixelOf(Vector2Int position) => Camera.WorldToScreen(null, slots.SlotPositionToWorldPosition(position));
    }

    /// <summary>Gives up between two deeds of the routine, and as soon as a window or a tool is in its way.</summary>
    private static IEnumerator Within(double seconds, IEnumerator steps)
    {
        // MoveNext stands last, so the routine is not advanced once the time is up or a window is
        // open. The time is checked only between steps, so a single long step can overrun it.
        for (var end = Time.ScreenNow + seconds; Time.ScreenNow < end && Sight.TopWindow is null && steps.MoveNext();)
        {
            yield return steps.Current;
        }
    }

    private void WalkOn(Errand errand)
    {
        switch (Sight.Scene)
        {
            case LanguageSelectPresenter:
                Tap(null, "ButtonEn");
                break;
            case TitlePresenter when errand == Errand.Account && dice.Percent(70):
                // The config button is the fallback when the drawn button cannot be reached.
                Tap(null, dice.OneOf("MigrationCodeButton", "RestoreButton"), "ConfigButton");
                break;
            case TitlePresenter:
                TapOneOf<TitleScreenTouchArea>();
                break;
            case MyRoomPresenter when World.Find<MansionView>() is not null:
                EnterRoom();
                break;
            case MyRoomPresenter when errand == Errand.Story
                && dice.Percent(UserDataAccessorManager.StoryProgressDataAccessor.NeedToGoToMansion() ? 100 : 10):
                Tap(null, "MansionButton");
                break;
            case MyRoomPresenter when errand is Errand.Shopping or Errand.Rankings:
                // One road is drawn, since trying them in order would favour the first that is
                // reachable. If the drawn one is missing, this deed does nothing and the next
                // draws again.
                Tap(null, dice.OneOf(Roads[errand]));
                break;
            case MyRoomPresenter:
                Tap(null, Roads[errand]);
                break;
            default:
                session.Press(Key.Back);
                break;
        }
    }

    /// <summary>Mostly the newest one. A window outside the screen is pulled into it first.</summary>
    private void EnterRoom()
    {
        var progress = UserDataAccessorManager.StoryProgressDataAccessor;
        var rooms = MasterDataAccessor.RoomMaster.InfoList.Select(static room => room.RoomKey).Where(progress.IsRoomUnlockAnimationPlayed).ToList();
        // Needs at least one unlocked room, as the index throws on an empty list. With even draws
        // and four rooms, the last is chosen in 1/2 + 1/2 × 1/4 = 62.5 of 100 cases.
        var roomKey = dice.OneOf(rooms[^1], dice.OneOf(rooms));
        if (World.FindAll<MansionFloorRoom>().Find(window => window.RoomKey == roomKey) is { } window)
        {
            var (pixel, size) = (Camera.WorldToScreen(Camera.Main, window.RoomCenter), new Vector2(Screen.Width, Screen.Height));
            // On a screen of 1000 × 800 a room at (1300, 300) becomes (999, 300) and is dragged to
            // the middle, (500, 400); a later deed can enter it. A room within the screen is not
            // moved by the clamp, so the drag starts and ends on it and works as a tap.
            var reached = Vector2.Clamp(pixel, Vector2.One, size - Vector2.One);
            session.Note($"goes to {roomKey}");
            session.Run(Finger.Drag(reached, reached == pixel ? pixel : size / 2f, 0.2f));
        }
    }

    /// <summary>
    /// Draws among the targets that have a T above them. The result tells whether one was tapped,
    /// which the guards in Answer and PlayOn rely on.
    /// </summary>
    private bool TapOneOf<T>()
        where T : Behaviour
    {
        if (Sight.Targets().FindAll(static target => target.Object.GetAbove<T>() is not null) is not { Count: > 0 } targets)
        {
            return false;
        }

        session.Tap(dice.OneOf(targets));
        return true;
    }

    /// <summary>The first of these that can be reached, if any.</summary>
    private bool Tap(SceneObject? within, params string[] names)
    {
        // The order of the names is their priority, and a later name is looked up only if those
        // before it were not found. No names, as for Home, give false.
        if (names.Select(name => Sight.Find(name, within)).FirstOrDefault(static target => target is not null) is not { } target)
        {
            return false;
        }

        session.Tap(target);
        return true;
    }
}
