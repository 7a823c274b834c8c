namespace Brindlecourt.Players;

/// <summary>
/// The player of the journey: looks at what is on top, does one sensible thing, and looks again. It may read the game's objects to
/// decide, but acts through pointer and keys alone. This part is the loop and the plain dialogs.
/// </summary>
internal sealed partial class Traveller
{
    private const int StagesADay = 10;

    /// <summary>So long without a move, a page, a payment or anything new: the screen cannot be left.</summary>
    private const float PatienceSeconds = 200f;

    // How long a person takes. Endless hearts and the diary's minutes depend on it.
    private const float MoveSeconds = 3f;
    private const float PageSeconds = 4f;
    private const float WindowSeconds = 0.6f;

    private static readonly TimeSpan LongestDay = TimeSpan.FromHours(13);
    private static readonly TimeSpan TeaBreak = TimeSpan.FromMinutes(10);

    private readonly Session _session;
    private readonly Notebook _notebook;
    private readonly int _seed;
    private readonly string _language;
    private readonly HashSet<string> _doneToday = [];
    private StackableCanvas? _window;
    private float _idleSeconds;
    private string? _warning;

    public Traveller(Session session, Notebook notebook, int seed, string language)
    {
        (_session, _notebook, _seed, _language) = (session, notebook, seed, language);
        session.Stepped += Watch;
        Log.Written += (level, text, _) => _warning ??= level == Log.Level.Warning ? text : null;
    }

    private Ledger Ledger => _notebook.Ledger;

    private Day Today => _notebook.Days[^1];

    /// <summary>From the start of the program until the player stands at home and has had enough.</summary>
    public void SpendDay()
    {
        _notebook.Days.Add(new Day { Morning = _session.Now });
        _doneToday.Clear();
        _hasHadEnough = false;

        // Each morning anew, so that a day goes the same way when it is played again from its save.
        Chance.Seed((_seed * 1000) + _notebook.Days.Count);
        while (!_hasHadEnough)
        {
            Act();
        }

        Today.NextStage = UserDataAccessorManager.PuzzleDataAccessor.CurrentStageNo;
        Today.Room = UserDataAccessorManager.MyRoomDataAccessor.CurrentRoom;
        Today.Purse = Ledger[Goods.Coin];
    }

    private static bool Says(SceneObject window, string textKey)
    {
        var beginning = StringMasterData.Get(textKey).Split('{')[0];
        return Sight.Labels(window).Exists(label => label.Text.StartsWith(beginning, StringComparison.Ordinal));
    }

    private static List<T> AllIn<T>(SceneObject whole)
        where T : class
    {
        var found = new List<T>();
        whole.GetAllBelow(found);
        return found;
    }

    /// <summary>Also one that is scrolled out of sight.</summary>
    private static SceneObject? ButtonIn(SceneObject whole, string name) => AllIn<Button>(whole).Find(button => button.Object.Name == name)?.Object;

    private void Watch()
    {
        Today.MinutesPlayed += Time.ScreenDelta / 60;

        // On a sound machine there is nothing to warn of: no stand-in for a stage, no lock that had to be lifted.
        if ((_warning ?? _session.Game.Server.Reports.FirstOrDefault()) is { } warning)
        {
            throw new PlayerFailure($"The game or its server warns: {warning}");
        }

        _idleSeconds += Time.ScreenDelta;
        if (_idleSeconds > PatienceSeconds)
        {
            throw new PlayerFailure("The player does not get on from this screen.");
        }
    }

    private void Act()
    {
        var overlay = World.Find<SystemOverlay>();
        if (overlay is StoreSheet)
        {
            Tap("BuyButton", overlay.Object);
        }
        else if (overlay is not null || Sight.IsCovered || ConnectingView.IsConnecting)
        {
            _session.Step();
        }
        else if (Sight.TopWindow is not { } window)
        {
            ActInScene();
        }
        else if (window == _window)
        {
            ActIn(window);
        }
        else
        {
            // Nobody taps a window in the moment in which it appears.
            _window = window;
            _session.Wait(WindowSeconds);
            World.Current.Draw();
        }
    }

    private void ActInScene()
    {
        switch (Sight.Scene)
        {
            case LanguageSelectPresenter: Tap(_language == "ja" ? "ButtonJa" : "ButtonEn"); break;
            case TitlePresenter: Knock(); break;
            case PuzzlePresenter puzzle: ActOnStage(puzzle); break;
            case MyRoomPresenter when World.Find<MansionView>() is { } mansion: ActInMansion(mansion); break;
            case MyRoomPresenter: ActAtHome(World.Find<MyRoomView>()!); break;
            default: _session.Step(); break;
        }
    }

    private void ActIn(StackableCanvas window)
    {
        switch (window)
        {
            case RewardDialog dialog: TakeReward(dialog); break;
            case TermsOfServiceConfirmDialog: Tap("AgreeButton", window.Object); break;
            case DeviceMigrationCodeWindow: Look(Checklist.MovingCode); break;

            case StoryListWindow list: PayForStory(list); break;
            case StoryCostStarShortageDialog: Look(Checklist.StarShortage); break;
            case StoryWindow story: Read(story); break;
            case StorySelectDialog dialog: Tap(dialog.Buttons[Choose(dialog.Buttons.Count)].Object); break;
            case UserNameInputWindow: Tap("OkButton", window.Object); break;
            case RoomObjectChangeWindow: ChooseLook(window.Object); break;
            case TutorialImageDialog: ReadLesson(window.Object); Tap("OkButton", window.Object); break;

            case PuzzleStartConfirmationWindow or BalloonEventPuzzleStartWindow: StartStage(window); break;
            case SupportItemChanceWidow: WatchFilmOnce(Checklist.FilmForItem, "RewardAdButton"); break;
            case PuzzleContinueWindow: AnswerLoss(window.Object); break;
            case PuzzleRetireDialog: GiveUp("OkButton", Checklist.Retiring); break;
            case PuzzleLifeShortageDialog: GetHearts(window.Object); break;

            case ShopWindow: Shop(window.Object); break;
            case SingleItemPurchaseWindow: BuyItem(window.Object); break;
            case OfferWindow offer: ConsiderOffer(offer); break;
            case GoldTicketPurchaseWindow: Tap("PurchaseButton", window.Object); break;
            case GoldTicketPurchaseResultWindow: Look(Checklist.Bought(Checklist.GoldTicket)); break;
            case CommonConfigWindow when !Has(nameof(PresentWindow)): Tap("PresentButton", window.Object); break;
            case PresentWindow: OpenParcel(window.Object); break;

            case LoginBonusWindow: Tap("FinishButton", window.Object); break;
            case DailyBonusWindow: TurnWheel(window.Object); break;
            case SeasonEventWindow: ReadAlmanac(window.Object); break;
            case BalloonEventWindow: FlyBalloon(window.Object); break;
            case BalloonEventLifeWindow: BakeBiscuits(window.Object); break;
            case BalloonEventClearWindow: Look(Checklist.BalloonGoal); break;
            case RankingEventLeagueChangeWindow: Look(Checklist.League); break;
            case ExtraRankingEventWindow: LookAtPrize(window.Object); break;
            case EventProgressWindow: ActOnResult(); break;

            case RoomClearWindow or StoryListConstructionWindow or AssetDownloadWindow: _session.Step(); break;
            case DialogBox dialog: Answer(dialog); break;
            default: Look(window.GetType().Name); break;
        }
    }

    private void Knock()
    {
        var button = _notebook.Days.Count < 2 || Has(Checklist.MovingCode) ? "StartButton"
            : Sight.Find("MigrationCodeButton") is null ? "ConfigButton"
            : "MigrationCodeButton";
        if (Tap(button))
        {
            _session.Wait(1);
        }
    }

    /// <summary>A sensible player on a sound machine gets no other plain dialog than these: the others tell of failures.</summary>
    private void Answer(DialogBox dialog)
    {
        string[] agreeable =
        [
            $"UI_DIALOG_LANG_CONFIRM_{_language.ToUpperInvariant()}", "UI_CONFIRM_AGE_BODY", "UI_DIALOG_MIGRATION_CONFIRM1",
            "UI_DIALOG_REQUEST_REVIEW",
        ];
        if (Says(dialog.Object, "UI_DIALOG_ALL_ROOM_CLEARED"))
        {
            Look(Checklist.AllRoomsCleared);
        }
        else if (agreeable.Any(key => Says(dialog.Object, key)))
        {
            Tap("OkButton", dialog.Object);
        }
        else
        {
            throw new PlayerFailure("The player has done nothing to get this dialog.");
        }
    }

    /// <summary>For a window that only shows something.</summary>
    private void Look(string thing)
    {
        Meet(thing);
        Leave();
    }

    private void Leave()
    {
        _session.Press(Key.Back);
        _session.Wait(WindowSeconds);
    }

    /// <summary>Waits a frame instead, and answers false, while nothing of that name can be reached.</summary>
    private bool Tap(string name, SceneObject? within = null) => Tap(Sight.Find(name, within));

    private bool Tap(SceneObject? thing) => Tap(Sight.Aim(thing));

    private bool Tap(Target? target)
    {
        if (target is { } reached)
        {
            _session.Tap(reached);
        }

        // Also after a tap: buttons do not answer right after each other.
        _session.Step();
        return target is not null;
    }

    /// <summary>Turns the wheel over its list first, as long as it is out of sight.</summary>
    private bool ScrollAndTap(SceneObject thing)
    {
        if (Sight.Aim(thing) is { } target)
        {
            // A list that still glides would take it away under the finger.
            _session.Step();
            return Sight.Aim(thing) == target && Tap(target);
        }

        if (thing.GetAbove<ScrollArea>()?.Object is { Area: { } area } list)
        {
            var middle = list.ToWorld(area.Rectangle.Center);
            _session.Scroll(Camera.WorldToScreen(null, middle), Math.Sign(thing.Position.Y - middle.Y));
        }

        _session.Wait(WindowSeconds);
        return false;
    }

    private void WaitUntil(Func<bool> condition)
    {
        while (!condition())
        {
            _session.Step();
        }
    }

    private bool Has(string thing) => _notebook.Has(thing);

    /// <summary>True at the first call of the day.</summary>
    private bool IsFirstToday(string errand) => _doneToday.Add(errand);

    private void Meet(string thing, bool isNews = true)
    {
        if (_notebook.Met.Add(thing))
        {
            _idleSeconds = 0f;
            _session.Note($"meets {thing}");
            if (isNews)
            {
                Today.Firsts.Add(thing);
            }
        }
    }

    /// <summary>One long frame, in which the clock runs on and little else.</summary>
    private void Think(float seconds)
    {
        // The wait for a heart alone is longer than the player's patience.
        _idleSeconds = -seconds;
        _session.Step(seconds);
        World.Current.Draw();
    }

    /// <summary>The player's own whims, which take nothing from the game's chance.</summary>
    private int Choose(int count) => (_seed + _notebook.Met.Count) % count;

    /// <summary>Closes the game for a while.</summary>
    private void GoAway(TimeSpan time)
    {
        _idleSeconds = 0f;
        _session.CloseAndStart(time);
    }
}
