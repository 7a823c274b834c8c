/*
 * Holds what one operator.json says, checks it, and merges two of them. OperatorFile deserialises
 * the data folder's text and the packed one, runs Check on each, then calls Over on the first with
 * the second. The keys are nullable so that Over can tell silence from a value. Handlers then read
 * the merged orders, through For where one player is concerned. Faults leave as JsonException,
 * which OperatorFile catches to report them.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brindlecourt.Server;

/// <summary>What an operator.json says. A key that it leaves out is null.</summary>
internal sealed record OperatorOrders
{
    /// <summary>
    /// Over takes each key whole and never mixes two lists: an empty "notices" list is not null, so
    /// it hides the packed notices.
    /// </summary>
    public MaintenanceOrder? Maintenance { get; init; }
    public bool? IapMaintenance { get; init; }
    public string? MinAppVersion { get; init; }
    public List<Notice>? Notices { get; init; }
    public List<Present>? Presents { get; init; }
    public Dictionary<int, PlayerOrders>? Players { get; init; }
    public string? Content { get; init; }

    /// <summary>
    /// A player without an entry gets empty lists, so callers need no null test.
    /// </summary>
    public PlayerOrders For(int playerId) => Players?.GetValueOrDefault(playerId) ?? new PlayerOrders();

    /// <summary>These orders, and the others wherever these are silent.</summary>
    public OperatorOrders Over(OperatorOrders others) => new()
    {
        Maintenance = Maintenance ?? others.Maintenance,
        IapMaintenance = IapMaintenance ?? others.IapMaintenance,
        MinAppVersion = MinAppVersion ?? others.MinAppVersion,
        Notices = Notices ?? others.Notices,
        Presents = Presents ?? others.Presents,
        Players = Players ?? others.Players,
        Content = Content ?? others.Content,
    };

    /// <exception cref="JsonException">Something in them cannot be meant.</exception>
    public void Check()
    {
        if (MinAppVersion is not null && !(Version.TryParse(MinAppVersion, out var version) && version is { Build: >= 0, Revision: < 0 }))
        {
            throw new JsonException($"min_app_version is '{MinAppVersion}'. Write three numbers, such as 3.6.0.");
        }

        // A null entry in the list passes deserialisation, so it is turned into a null id here,
        // which CheckIds refuses.
        CheckIds("notices", Notices?.Select(static notice => notice?.Id));
        CheckIds("presents", Presents?.Select(static present => present?.Id));
        // Modifier ids have to differ within one player only, since Corrections looks them up by
        // player.
        foreach (var id in Players?.Keys.ToList() ?? [])
        {
            CheckIds($"modifiers of {id}", For(id).Modifiers.Select(static correction => correction?.Id));
        }
    }

    private static void CheckIds(string list, IEnumerable<int?>? ids)
    {
        var seen = new HashSet<int>();
        // A list that was left out gives null, which is not false, and passes. Ids 4, 7, 4 fail at
        // the second 4, where Add returns false.
        if (ids?.All(id => id is { } number && seen.Add(number)) == false)
        {
            throw new JsonException($"Each of the {list} needs an id of its own.");
        }
    }

    public sealed record MaintenanceOrder(Moment? FinishedAt = null);

    /// <summary>
    /// OperatorFile.Json makes parameters without a default required, so adding one here turns away
    /// files that were valid before.
    /// </summary>
    public sealed record Notice(
        int Id, Words Title, Words Body, Moment DeliveredAt,
        string ImageUrl = "", int ImageWidth = 0, int ImageHeight = 0, string LinkUrl = "");

    public sealed record Present(
        int Id, string Type, int Number, Words Description, Moment StartsAt, Moment EndsAt,
        int OsType = 0, string AppVersion = "", string MetaData = "");

    public sealed record PlayerOrders
    {
        /// <summary>
        /// A key left out keeps the empty list; an explicit null is refused, as the options respect
        /// nullable annotations.
        /// </summary>
        public List<string> BannedTypes { get; init; } = [];
        public List<Correction> Modifiers { get; init; } = [];
    }

    public sealed record Correction(int Id, string DataKey, string Value);

    public sealed record Words(string Ja, string En)
    {
        /// <summary>
        /// Only the exact "en" gives English; other values, "EN" among them, fall back to Ja.
        /// </summary>
        public string In(string language) => language == "en" ? En : Ja;
    }

    /// <summary>Written as a UTC date like those of the tables, or in Unix seconds.</summary>
    [JsonConverter(typeof(MomentReader))]
    public readonly record struct Moment(int UnixSeconds);

    private sealed class MomentReader : JsonConverter<Moment>
    {
        /// <summary>
        /// A number that is fractional or too large for an int, such as 3000000000, fails its guard
        /// and ends in the exception. The cast in the text case cannot overflow, because
        /// ServerClock.TryParse accepts 1 to int.MaxValue only.
        /// </summary>
        public override Moment Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) => reader.TokenType switch
        {
            JsonTokenType.Number when reader.TryGetInt32(out var seconds) => new Moment(seconds),
            JsonTokenType.String when ServerClock.TryParse(reader.GetString(), out var time) => new Moment((int)time.ToUnixTimeSeconds()),
            _ => throw new JsonException("Write a UTC time before 2038, such as \"2027-01-11 09:30\", or Unix seconds."),
        };

        public override void Write(Utf8JsonWriter writer, Moment value, JsonSerializerOptions options) =>
            writer.WriteNumberValue(value.UnixSeconds);
    }
}
