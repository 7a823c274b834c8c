/*
 * Decides at home what comes next and carries the story from room to room. ActAtHome waits for
 * rest, checks the purse, then takes an errand, ends the day, pauses for tea or starts the next
 * stage. Errands open the story list, where PayForStory spends stars and notes the parcels, and
 * the mansion, where ActInMansion checks the finished room and enters the new one. The room's
 * parcels are shared with BookReward: peeking adds them, rewards remove them, and CheckFurniture
 * wants none left.
 */
namespace Brindlecourt.Players;

// At home: what to do next, the stories, and the mansion.
internal sealed partial class Traveller
{
    /// <summary>
    /// Time for the header's numbers to finish counting up or down.
    /// </summary>
    private const float CountingSeconds = 3f;

    private bool _hasHadEnough;
    /// <summary>
    /// The page already thought about, so that calls which find it again do not think again.
    /// </summary>
    private StoryBodyMasterInfo? _page;

    private static StoryProgressDataAccessor Progress => UserDataAccessorManager.StoryProgressDataAccessor;

    private static IReadOnlyList<RoomMasterInfo> Rooms => MasterDataAccessor.RoomMaster.InfoList;

    private static bool IsAtRest(MyRoomView home) =>
        home is { IsAlive: true, IsUiShown: true } && Sight.TopWindow is null && Sight.Aim(home.PuzzleButton.Object) is not null;

    private void ActAtHome(MyRoomView home)
    {
        if (!IsAtRest(home))
        {
            _session.Step();
            return;
        }

        // Between two windows of the queue the buttons can be reached for a moment.
        _session.Wait(WindowSeconds);
        if (!IsAtRest(home))
        {
            return;
        }

        // Comes before any tap: nothing is on its way now, which CompareWithSave requires.
        CheckPurse(home.Header);
        if (FindErrand(home) is { } button)
        {
            Tap(button);
        }
        else if (Today.Cleared >= StagesADay || _session.Now > Today.Morning + LongestDay)
        {
            _hasHadEnough = true;
        }
        else if (Today.Cleared == StagesADay / 2 && IsFirstToday(nameof(TeaBreak)))
        {
            GoAway(TeaBreak);
        }
        else
        {
            Tap(home.PuzzleButton.Object);
        }
    }

    private void CheckPurse(ResourceHeader header)
    {
        int Shown(Behaviour counter) => Goods.NumberOf(Sight.Labels(counter.Object)[0].Text);

        // One wait is granted for numbers still in motion; a difference after it is an error. On
        // the first visit the ledger has no coins or stars yet, and Compare takes over what the
        // header shows.
        if (Shown(header.Coin) != Ledger[Goods.Coin] || Shown(header.Star) != Ledger[Goods.Star])
        {
            _session.Wait(CountingSeconds);
        }

        Ledger.Compare(Goods.Coin, Shown(header.Coin), "the header");
        Ledger.Compare(Goods.Star, Shown(header.Star), "the header");
        Ledger.CompareWithSave();
        // At rest no window is open, so the dialog that should have taken this promise did not
        // appear.
        if (_promise is { } promise)
        {
            throw new PlayerFailure($"{promise.Goods} from the {promise.Source} never came.");
        }
    }

    /// <summary>The button of whatever comes before the next stage.</summary>
    private SceneObject? FindErrand(MyRoomView home)
    {
        // The order of the errands is their priority: of those that are due, the first whose
        // button can be reached wins. After three stages the story list is opened even with
        // nothing to play, to run into the star shortage once.
        var isEvening = Today.Cleared >= StagesADay;
        var bank = UserDataAccessorManager.BankDataAccessor;
        (bool IsDue, SceneObject? Button)[] errands =
        [
            (Progress.NeedToGoToMansion(), home.MansionButton.Object),
            (Progress.HasPlayableStory() || (Today.Cleared >= 3 && !Has(Checklist.StarShortage)), home.StoryButton.Object),
            (Today.Cleared >= 4 && !Has(nameof(PresentWindow)), home.ConfigButton.Object),
            (true, ButtonOf<DailyBonusButton>(home)),
            (FindWare() is not null, home.Header.Coin.Object.GetBelow<Button>()?.Object),
            (!Has(Checklist.Bought(Checklist.Bank)) && bank.CanPurchaseCoin(), ButtonOf<BankStateButton>(home)),
            (UserDataAccessorManager.SeasonEventDataAccessor.HasReceivableReward(), ButtonOf<SeasonEventButton>(home)),
            (isEvening && WantsBalloon, ButtonOf<BalloonEventButton>(home)),
        ];
        // The ranking lists come after all errands, in the evening, each kind once a day.
        var lists = isEvening ? AllIn<RankingButtonBase>(home.Object) : [];
        return errands.Where(static errand => errand.IsDue).Select(static errand => errand.Button)
                .FirstOrDefault(static button => Sight.Aim(button) is not null)
            ?? lists.Find(list => IsFirstToday(list.GetType().Name))?.Object.GetBelow<Button>()!.Object;
    }

    private static SceneObject? ButtonOf<T>(MyRoomView home)
        where T : Behaviour => home.Object.GetBelow<T>()?.Object.GetBelow<Button>()?.Object;

    private void PayForStory(StoryListWindow list)
    {
        if (list.Presenter.IsBlockingInput())
        {
            _session.Step();
            return;
        }

        var cell = AllIn<StoryListCell>(list.Object).Find(static cell => Sight.Aim(cell.PlayButton.Object) is not null);
        if (cell is null)
        {
            // The card of the next step may be on its way in.
            (Progress.HasPlayableStory() ? (Action)(() => _session.Step()) : Leave)();
            return;
        }

        // Has to come before paying, as the parcels must be on the list before the room hands one
        // over.
        PeekIntoParcels(list);
        var cost = Goods.NumberIn(cell.Object, "Cost");
        // With 2 stars and a cost of 3, the button is tapped all the same until the shortage has
        // been met, and then no more. Stars are booked only when the list blocks input after the
        // tap, the sign that the payment went through.
        if (cost > Ledger[Goods.Star] && Has(Checklist.StarShortage))
        {
            Leave();
        }
        else if (Tap(cell.PlayButton.Object) && cost <= Ledger[Goods.Star] && list.Presenter.IsBlockingInput())
        {
            Book(Goods.Star, -cost, Checklist.RoomPresents);
        }
    }

    /// <summary>Once in each room.</summary>
    private void PeekIntoParcels(StoryListWindow list)
    {
        // This phrase is not on the Checklist; it goes among the things met so that the peek is
        // remembered overnight.
        var peek = $"the parcels of the {Progress.GetCurrentDisplayingStories()[0].RoomKey}";
        if (Has(peek))
        {
            return;
        }

        Meet(peek, isNews: false);
        foreach (var parcel in AllIn<StoryListRewardIcon>(list.Object))
        {
            WaitUntil(() => Tap(parcel.Button.Object));
            _session.Wait(WindowSeconds);
            _notebook.RoomParcels.Add($"{Goods.ShownIn(Sight.TopWindow!.Object)}");
            Leave();
        }
    }

    private void Read(StoryWindow window)
    {
        if (window.Presenter is not { IsWaitingForTap: true, CurrentPage: { } page })
        {
            _session.Step();
            return;
        }

        if (page != _page)
        {
            _page = page;
            Think(PageSeconds);
        }

        Tap("TextTouchArea", window.Object);
        // The last page closes the window, and the page read before the tap still has the key of
        // the scene.
        if (window.CanvasStack is null)
        {
            Meet(Checklist.Scene(page.StoryKey), isNews: false);
        }
    }

    private void ChooseLook(SceneObject window)
    {
        var looks = AllIn<Button>(window).FindAll(static button => button.Object.Name.StartsWith("Look", StringComparison.Ordinal));
        Tap(looks[Choose(looks.Count)].Object);
        _session.Wait(WindowSeconds);
        Tap("OkButton", window);
    }

    /// <summary>Follows the arrow to the room that has opened; after the last room, goes back into it.</summary>
    private void ActInMansion(MansionView mansion)
    {
        var current = UserDataAccessorManager.MyRoomDataAccessor.CurrentRoom;
        var windows = AllIn<MansionFloorRoom>(mansion.Object);
        // After the last room no arrow shows the way, so the current room is looked up by its key.
        var next = Has(Checklist.AllRoomsCleared)
            ? windows.Find(window => window.RoomKey == current)
            : windows.Find(static window => window.OpenEffectRoot.Find("MansionRoomArrow") is not null);
        if (next is null || !mansion.EnableClick)
        {
            _session.Step();
            return;
        }

        // Done before the tap, while the finished room is still the loaded one.
        CheckFurniture(current);
        var pixel = Camera.WorldToScreen(Camera.Main, next.RoomCenter);
        if (pixel.X < 0f || pixel.X >= Screen.Width || pixel.Y < 0f || pixel.Y >= Screen.Height)
        {
            throw new PlayerFailure($"The {next.RoomKey} has opened outside the screen, at {pixel}.");
        }

        Tap(new Target(next.Object, pixel));
        // Clicks are off once the mansion has taken the tap. Going back into the current room
        // opens nothing new.
        if (!mansion.EnableClick && next.RoomKey != current)
        {
            Meet(Checklist.Opened(next.RoomKey), isNews: false);
            if (_session.Game.Server.Requests.Exists(path => path.Contains(next.RoomKey, StringComparison.OrdinalIgnoreCase)))
            {
                Meet(Checklist.Downloaded(next.RoomKey), isNews: false);
            }
        }
    }

    private void CheckFurniture(string roomKey)
    {
        var room = World.Find<MyRoomView>()!.LoadedRoom!;
        string[] wrong =
        [
            .. room.AllRoomObjectNames.Where(name => !room.FindRoomObject(name)!.Object.IsActive),
            .. room.AllDirtyObjectNames.Where(name => room.FindRoomDirty(name)!.Object.IsActive),
        ];
        if (wrong.Length > 0)
        {
            throw new PlayerFailure($"The {roomKey} is cleared, but this furniture is missing or this dirt is left: {string.Join(", ", wrong)}");
        }

        if (_notebook.RoomParcels.Count > 0)
        {
            throw new PlayerFailure($"The {roomKey} is cleared, but these parcels never came: {string.Join("; ", _notebook.RoomParcels)}");
        }

        Meet(Checklist.Furnished(roomKey));
        // TryAdd keeps the first value when the room is checked again. The minutes run from the
        // start of the journey, and Diary takes the difference: 60 and then 150 give 90 for the
        // second room.
        _notebook.RoomMinutes.TryAdd(roomKey, (int)_notebook.Days.Sum(static day => day.MinutesPlayed));
    }
}
