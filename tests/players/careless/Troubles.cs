using Brindlecourt.Tests;

namespace Brindlecourt.Players;

/// <summary>What the world does to the game: the end of the program, the disk, the server, the store, and time that passes.</summary>
internal sealed class Troubles
{
    private readonly Session _session;
    private readonly Dice _dice;
    private readonly Outset _outset;
    private readonly Audit _audit;
    private readonly Tally _tally;
    private readonly Delays _delays;
    private readonly (string Name, double Weight, Action Strike)[] _programEnds;
    private readonly (string Name, double Weight, Action Strike)[] _others;

    /// <summary>Ends of troubles, by the second of real time.</summary>
    private readonly List<(double At, Action End)> _ends = [];

    /// <summary>Troubles in a minute; 0 while all is well.</summary>
    private float _rate;
    private int _spells;
    private bool _mayEndProgram;
    private int _writesUntilKill;
    private Func<string, Exception?> _writeError = NoError;
    private Func<string, Exception?> _moveError = NoError;
    private (int Requests, StackableCanvas? Window) _moment;

    public Troubles(Session session, Dice dice, Outset outset, Audit audit, Tally tally)
    {
        (_session, _dice, _outset, _audit, _tally) = (session, dice, outset, audit, tally);
        _delays = new Delays(dice);
        _delays.Install();
        _programEnds =
        [
            ("killed", 2, () => End(KillAndStart)),
            ("killed at a write", 4, () => _writesUntilKill = dice.Between(1, 6)),
            ("closed", 3, () => End(CloseAndStart)),
        ];
        _others =
        [
            ("machine sleeps", 2, () => Time.Clock.Sleep(ChoosePause())),
            ("an event ends", 1, StayAwayUntilAnEventEnds),
            ("disk fails", 3, FailDisk),
            ("server stalls", 2, () => FailServer(path => Server.Stall(path))),
            ("server breaks off", 2, () => FailServer(path => Server.BreakOff(path))),
            ("server is gone", 1, () => FailServer(path => Server.Disconnect(path))),
            ("server refuses", 2, () => FailServer(path => Server.Fail(path, dice.OneOf(403, 404, 500), dice.OneOf("", """{"error_code":4,"args":{}}""")))),
            ("maintenance", 1, () => FailServer(_ => Operate(""" "maintenance": { "finished_at": 1800000000 }, """))),
            ("operator's order", 0.5, () => FailServer(_ => Operate(dice.OneOf(""" "iap_maintenance": true, """, """ "min_app_version": "99.0.0", """)))),
            ("server loses its data", 1, LoseServerData),
            ("store and films fail", 1, FailStoreAndFilms),
            ("window is resized", 1, Resize),
        ];
        Drive.OnWrite = path => _writeError(path);
        Drive.OnMove = BeforeMove;
        HealServer();
    }

    /// <summary>Until its frame has ended, a killed program runs on without a disk and a server.</summary>
    public bool IsKilled => Drive.IsCutOff;

    private FailingDisk Drive => _session.Game.Drive;

    private TestServer Server => _session.Game.Server;

    /// <summary>Every other spell lets the program live, for a new start would hide a freeze.</summary>
    public void Begin()
    {
        _spells++;
        (_rate, _mayEndProgram) = (_dice.OneOf(0.5f, 1f, 3f, 8f), _dice.Percent(50));
        (_delays.LongestAnswerSeconds, _delays.LongestLoadSeconds) = (_dice.OneOf(0f, 1f, 12f), _dice.OneOf(0f, 0.2f, 2f));
    }

    public void Heal()
    {
        _session.Note("all troubles end");
        (_rate, _writesUntilKill, _delays.LongestAnswerSeconds, _delays.LongestLoadSeconds) = (0f, 0, 0f, 0f);
        _ends.ForEach(static trouble => trouble.End());
        _ends.Clear();
    }

    /// <summary>Between two frames.</summary>
    /// <exception cref="ProgramEnded">The game has been started again.</exception>
    public void StrikeIfDue()
    {
        if (IsKilled)
        {
            End(KillAndStart);
        }

        if (World.Current.IsQuitAsked && _rate > 0f)
        {
            End(CloseAndStart);
        }

        _delays.Step();
        foreach (var trouble in _ends.FindAll(static trouble => trouble.At <= Time.RealNow))
        {
            _ends.Remove(trouble);
            trouble.End();
        }

        if (_rate > 0f && Sight.TopWindow != _moment.Window && _dice.Percent(Sight.TopWindow is GoldTicketPurchaseWindow ? 25 : 3)
            && FindEventEnds().Any(static end => IsOpen(end.Window)))
        {
            _tally.Count("Troubles", "an event ends under its window");
            _session.Note("TROUBLE: the event ends");
            StayAwayUntilAnEventEnds();
        }

        if (_dice.Percent(100 * _rate / 60 * WeighFrame()))
        {
            var (name, _, strike) = _dice.Weighted(_mayEndProgram ? [.. _programEnds, .. _others] : _others, static kind => kind.Weight);
            _tally.Count("Troubles", name);
            _session.Note($"TROUBLE: {name}");
            strike();
        }
    }

    public void CloseAndStart(TimeSpan pause)
    {
        _session.Note("closes the game");
        _audit.Look();
        _session.Game.World.Quit();
        _audit.Check(isClosed: !IsKilled);
        KillAndStart(pause);
    }

    private static Exception? NoError(string path) => null;

    /// <summary>Of the events and offers that the player is in, each with the beginning of its windows' names.</summary>
    private static IEnumerable<(string Window, int? At)> FindEventEnds()
    {
        // Not through the accessors, which write when they are made.
        var save = SaveFileCache.IsLoaded ? SaveFileCache.Cache : new SaveEntries();
        return
        [
            ("Season", MasterDataAccessor.SeasonEventMasterData.GetInfo(save.Get(UserDataKey.SEASON_EVENT_CURRENT_KEY, ""))?.FinishedAt),
            ("Balloon", MasterDataAccessor.BalloonEventMasterData.GetInfo(save.Get(UserDataKey.BALLOON_EVENT_CURRENT_ID, ""))?.FinishedAt),
            ("Quota", MasterDataAccessor.QuotaEventMasterData.GetInfo(save.Get(UserDataKey.QUOTA_EVENT_CURRENT_KEY, ""))?.FinishedAt),
            ("Ranking", MasterDataAccessor.RankingEventMasterData.GetInfo(save.Get(UserDataKey.RANKING_EVENT_KEY, ""))?.FinishedAt),
            ("ExtraRanking", MasterDataAccessor.ExtraRankingMasterData.GetInfo(save.Get(UserDataKey.EXTRA_RANKING_EVENT_KEY, ""))?.FinishedAt),
            ("Bank", save.Get(UserDataKey.BANK_SCHEDULED_END_TIME, 0)),
            ("Sale", save.Get(UserDataKey.SALE_SCHEDULED_END_TIME, 0)),
            ("SpecialSale", MasterDataAccessor.SpecialSaleMasterData.GetCurrentSale(ServerTime.UnixTimeNow)?.FinishedAt),
        ];
    }

    private static bool IsOpen(string windowName) =>
        World.FindAll<StackableCanvas>().Exists(window => window.GetType().Name.StartsWith(windowName, StringComparison.Ordinal));

    /// <summary>In seconds. Most harm is done around purchases, clears, requests and new windows, which are a small part of the time.</summary>
    private float WeighFrame()
    {
        var moment = (Server.Requests.Count, Sight.TopWindow);
        var isNew = moment != _moment;
        _moment = moment;
        var factor = World.Find<StoreSheet>() is not null ? 10f : PuzzlePresenter.CurrentState == PuzzlePresenter.State.Cleared ? 3f : 1f;
        return isNew ? 1f : factor * Math.Min(Time.ScreenDelta, Time.LongestFrame);
    }

    private void End(Action<TimeSpan> endAndStart)
    {
        endAndStart(ChoosePause());
        throw new ProgramEnded();
    }

    private void KillAndStart(TimeSpan pause)
    {
        if (IsKilled)
        {
            HealServer();
        }

        _writesUntilKill = 0;
        _audit.ForgetScreens();
        _session.KillAndStart(pause);
        _delays.Install();
    }

    /// <summary>The day and the events of the outset last for a while.</summary>
    private TimeSpan ChoosePause() =>
        _spells <= 1 ? TimeSpan.Zero : TimeSpan.FromMinutes(_dice.OneOf(0, 0, 0, 1, 35, 24 * 60, 24 * 60, _dice.Between(1, 9) * 24 * 60));

    /// <summary>Comes back to the game a moment before it, so that it ends under whatever is open: its own window, if that is one of them.</summary>
    private void StayAwayUntilAnEventEnds()
    {
        var now = (int)_session.Now.ToUnixTimeSeconds();
        var ends = FindEventEnds().Where(end => end.At > now).OrderBy(static end => end.At).ToList();
        if (ends.Count > 0)
        {
            var end = ends.FirstOrDefault(static end => IsOpen(end.Window), _dice.OneOf(ends[0], _dice.OneOf(ends)));
            World.Current.SetBackground(true);
            Time.Clock.Skip(TimeSpan.FromSeconds(Math.Max(0, end.At!.Value - now - _dice.AnyScale(0.3f, 15f))));
            World.Current.SetBackground(false);
        }
    }

    /// <summary>A move is the one step that makes a write count.</summary>
    private Exception? BeforeMove(string path)
    {
        if (!IsKilled && _writesUntilKill > 0 && --_writesUntilKill == 0)
        {
            _session.Note($"the game is killed before it has written {Path.GetFileName(path)}");
            Drive.IsCutOff = true;
            Server.Disconnect();
        }

        var error = _moveError(path);
        if (error is null && !IsKilled)
        {
            _audit.NoteWrite(path);
        }

        return error;
    }

    private void FailDisk()
    {
        var (error, percent) = (_dice.OneOf<Func<Exception>>(FailingDisk.Full, FailingDisk.InUse, FailingDisk.Broken), _dice.OneOf(60, 100, 100));
        var steps = _dice.OneOf("write", "write", "move", "write, move, read, delete");
        _session.Note($"{error().Message} ({steps}; {percent} of 100)");
        (_writeError, _moveError, Drive.OnRead, Drive.OnDelete) = (Fail("write"), Fail("move"), Fail("read"), Fail("delete"));
        EndLater(() => _writeError = _moveError = Drive.OnRead = Drive.OnDelete = NoError);

        Func<string, Exception?> Fail(string step) => _ => steps.Contains(step, StringComparison.Ordinal) && _dice.Percent(percent) ? error() : null;
    }

    /// <summary>When all calls fail, the player seldom gets as far as the second of a pair. So often only one does, and for longer.</summary>
    private void FailServer(Action<string> fail)
    {
        var path = _dice.OneOf("", "", "", "purchase/android", "purchase/verify/android", "/", _dice.OneOf([.. Api.ApiRegistry.Values]).path);
        _session.Note($"it strikes '{path}'");
        fail(path);
        EndLater(HealServer, path == "" ? 60f : 600f);
    }

    private void Resize() => Screen.ResizeWindow(_dice.Between(300, 2600), _dice.Between(500, 1500));

    private void LoseServerData()
    {
        Server.LoseData();
        _audit.ForgetRecords();
        Operate();
    }

    private void FailStoreAndFilms()
    {
        var (store, films) = (Store.Current, AdService.Current.Rewarded);
        store.Trouble = _dice.OneOf(Store.Fault.Declines, Store.Fault.Defers);
        (films.FailsToLoad, films.FailsToShow) = (_dice.Percent(50), true);
        EndLater(() => (store.Trouble, films.FailsToLoad, films.FailsToShow) = (Store.Fault.None, false, false));
    }

    private void EndLater(Action end, float longestSeconds = 60f) =>
        _ends.Add((Time.RealNow + _dice.AnyScale(longestSeconds / 60f, longestSeconds), end));

    private void HealServer()
    {
        Operate();
        Server.Heal();
        Server.Hold("", _delays.DelayAnswer);
    }

    private void Operate(string orders = "") => Server.Operate($$"""
        {
          {{orders}}
          "players": { "{{_outset.UserId}}": { "modifiers": [{ "id": 1, "data_key": "{{UserDataKey.USER_NAME}}", "value": "Corrected" }] } }
        }
        """);
}

/// <summary>Ends whatever a hand was doing when the program was killed or closed.</summary>
internal sealed class ProgramEnded : Exception;
