using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Brindlecourt.Players;

/// <summary>
/// Reads every write of the save file as a bookkeeper would: whatever the player gains or gives must have its reason in the same
/// write, every reason must bring its goods, and none comes twice. So a kill between any two writes is tried, not only those that
/// happen. This part follows disk and screen; the other knows the reasons.
/// </summary>
internal sealed partial class Audit
{
    private readonly Session _session;
    private readonly Tally _tally;
    private readonly Queue<SaveWrite> _unchecked = [];
    private readonly HashSet<string> _paid = [];
    private readonly Dictionary<string, Order> _orders = [];

    /// <summary>What the screen has shown and the file does not know yet, the oldest first.</summary>
    private readonly List<Clear> _clears = [];
    private readonly List<int> _continueCosts = [];

    private JsonObject _saved;
    private (PuzzlePresenter? Scene, int Continues, Clear? Clear) _stage;
    private (Behaviour? Top, int Number) _window;
    private int _accountRequests;

    public Audit(Session session, Tally tally)
    {
        (_session, _tally) = (session, tally);
        _saved = Parse(SaveFile.FilePath).AsObject();
    }

    private int Now => (int)_session.Now.ToUnixTimeSeconds();

    private string WindowName => $"in window {_window.Number}";

    /// <summary>This file is about to take the place of the one without its extension.</summary>
    public void NoteWrite(string path)
    {
        if (path == SaveFile.FilePath + FileUtility.TEMP_FILE_EXTENSION)
        {
            Look();
            _unchecked.Enqueue(new SaveWrite(_saved, _saved = Parse(path).AsObject(), Now) { Window = UserDataSaveResult.Failed ? "" : WindowName });
        }
        else if (path == StoreOrderBook.FilePath + FileUtility.TEMP_FILE_EXTENSION)
        {
            foreach (var order in Parse(path).AsArray().Select(static entry => JsonNode.Parse((string)entry!["json"]!)!))
            {
                var coinsInTin = SaveFileCache.Cache.Get(UserDataKey.BANK_STORED_COIN_AMOUNT, 0);
                _orders.TryAdd((string)order["orderId"]!, new Order((string)order["productId"]!, coinsInTin, WindowName));
            }
        }
    }

    /// <summary>A clear and a continue leave no mark of their own in the file, so they are taken from the screen.</summary>
    public void Look()
    {
        if (Sight.Scene is not PuzzlePresenter scene)
        {
            return;
        }

        _stage = _stage.Scene == scene ? _stage : (scene, 0, null);
        while (_stage.Continues < scene.ContinueCount)
        {
            _continueCosts.Add(PuzzleBalanceValue.GetContinueCost(_stage.Continues++));
        }

        if (_stage.Clear is null && PuzzlePresenter.CurrentState == PuzzlePresenter.State.Cleared && !PuzzlePresenter.IsGiveUp)
        {
            _clears.Add(_stage.Clear = new Clear(scene));
        }

        _stage.Clear?.Coins = PuzzleHeaderAndFooterController.Instance.ObtainCoin;
    }

    /// <summary>After each frame, and after the program's last hooks.</summary>
    public void Check(bool isClosed = false)
    {
        Look();
        var top = World.Find<SystemOverlay>() ?? (Behaviour?)Sight.TopWindow;
        _window = top == _window.Top || top is null or RewardDialog ? _window : (top, _window.Number + 1);
        while (_unchecked.TryDequeue(out var write))
        {
            Check(write);
        }

        // Only a disk that fails, or a kill, excuses what is not saved.
        if (_session.Game.Drive.IsCutOff || UserDataSaveResult.Failed)
        {
            return;
        }

        if (_clears.Exists(clear => isClosed || !clear.Scene.IsAlive))
        {
            throw new PlayerFailure("A stage was cleared, and its scene has ended without paying for it.");
        }

        if (_continueCosts.Count > 0)
        {
            throw new PlayerFailure("A lost stage went on without coins or a film.");
        }
    }

    /// <summary>The program has ended.</summary>
    public void ForgetScreens()
    {
        _clears.Clear();
        _continueCosts.Clear();
    }

    /// <summary>The server has lost its data.</summary>
    public void ForgetRecords() => _orders.Values.Where(static order => order.IsGranted).ToList().ForEach(static order => order.NeedsRecord = false);

    /// <summary>When the game has been started with all well, and has come home.</summary>
    public void CheckOrders()
    {
        using var database = new SqliteConnection($"Data Source={Path.Combine(_session.Game.Server.DataFolder, "players.db")};Pooling=false");
        database.Open();
        foreach (var (id, order) in _orders)
        {
            using var query = new SqliteCommand("SELECT 1 FROM orders WHERE id = $id", database) { Parameters = { new("$id", id) } };
            var fault = !order.IsGranted ? "has never brought its goods"
                : StoreOrderBook.Open()!.Has(order.ProductId) ? "is still open in the store"
                : order.NeedsRecord && query.ExecuteScalar() is null ? "is not recorded on the server"
                : null;
            if (fault is not null)
            {
                throw new PlayerFailure($"The paid order of {order.ProductId} {fault}.");
            }
        }
    }

    private static JsonNode Parse(string path) => File.Exists(path) ? JsonNode.Parse(File.ReadAllBytes(path))! : new JsonObject();

    private void Check(SaveWrite write)
    {
        if (IsOtherPlayer(write))
        {
            return;
        }

        var entries = FindEntries(write).ToList();
        var sums = entries.Aggregate((IEnumerable<Goods>)[Goods.None],
            static (sums, entry) => sums.SelectMany(sum => entry.Choices.Select(choice => sum + choice))).ToList();
        var reasons = string.Join(" and ", entries.Select(static entry => $"{entry.Kind} {entry.Name}").DefaultIfEmpty("no reason"));
        if (!sums.Exists(write.Amounts))
        {
            var due = string.Join(" or ", sums.Select(static sum => $"{{{sum}}}"));
            throw new PlayerFailure($"A write of the save brings {{{write.Change}}}. For {reasons} it should be {due}.\nThe write: {write}");
        }

        foreach (var entry in entries)
        {
            _tally.Count("Checked", entry.Kind);
            _session.Note($"is saved: {entry.Kind} {entry.Name}, {{{write.Change}}}");
            if (entry.Name.Length > 0 && !_paid.Add($"{entry.Kind} {entry.Name}"))
            {
                throw new PlayerFailure($"{entry.Kind} {entry.Name} is paid for the second time.\nThe write: {write}");
            }
        }
    }

    /// <summary>The books begin anew for a player who was moved here, and after a deletion.</summary>
    private bool IsOtherPlayer(SaveWrite write)
    {
        var id = write.Number(UserDataKey.USER_ID);
        var requests = _session.Game.Server.Requests.Count(static path => path is "restore" or "users/delete");
        if (id.After == id.Before || (id.Before < 1 && requests == _accountRequests))
        {
            return false;
        }

        if (requests == _accountRequests)
        {
            throw new PlayerFailure($"The player's progress is gone.\nThe write: {write}");
        }

        _accountRequests = requests;
        _tally.Count("Checked", id.After > 0 ? "moved here" : "deleted");
        _paid.RemoveWhere(static name => !name.StartsWith("order in ", StringComparison.Ordinal));
        _prepaidLevels.Clear();
        ForgetRecords();
        return true;
    }

    /// <param name="Kind">For the tally.</param>
    /// <param name="Name">Comes once in a player's life; empty for what may come again.</param>
    /// <param name="Choices">What it may bring.</param>
    private sealed record Entry(string Kind, string Name, params IEnumerable<Goods> Choices);

    private sealed record Order(string ProductId, int CoinsInTin, string Sheet)
    {
        public bool IsGranted { get; set; }

        public bool NeedsRecord { get; set; } = true;
    }

    private sealed record Clear(PuzzlePresenter Scene)
    {
        public int Coins { get; set; }
    }
}
