using System.Text.Json;

namespace Brindlecourt.Players;

/// <summary>All that the traveller remembers overnight. It is kept beside each morning's save.</summary>
internal sealed class Notebook
{
    private const string FileName = "notebook.json";

    public Ledger Ledger { get; init; } = new();

    public List<Day> Days { get; init; } = [];

    /// <summary>What was met or done; <see cref="Checklist"/> has the words.</summary>
    public HashSet<string> Met { get; init; } = [];

    /// <summary>What the parcels on the bar of this room hold, as long as it has not come.</summary>
    public List<string> RoomParcels { get; init; } = [];

    /// <summary>After how many minutes of play each room was cleared.</summary>
    public Dictionary<string, int> RoomMinutes { get; init; } = [];

    public static Notebook Read(string folder) => JsonSerializer.Deserialize<Notebook>(File.ReadAllText(Path.Combine(folder, FileName)))!;

    public void Write(string folder) => File.WriteAllText(Path.Combine(folder, FileName), JsonSerializer.Serialize(this));

    public bool Has(string thing) => Met.Contains(thing);

    /// <summary>A line a day, and the averages that content/tables/economy.md speaks of.</summary>
    public IEnumerable<string> Diary()
    {
        foreach (var (index, day) in Days.Index())
        {
            yield return $"Day {index + 1}, {day}";
        }

        var days = Days.Take(Days.FindIndex(static day => day.NextStage > Checklist.Stages) + 1).ToList();
        if (days.Count == 0)
        {
            yield break;
        }

        var (cleared, lost) = (days.Sum(static day => day.Cleared), days.Sum(static day => day.Lost));
        var coins = days.SelectMany(static day => day.Coins).GroupBy(static pair => pair.Key, static pair => pair.Value)
            .OrderByDescending(Enumerable.Sum).Select(source => $"{source.Sum() / days.Count} {source.Key}");
        var rooms = RoomMinutes.Zip(RoomMinutes.Values.Prepend(0), static (room, before) => $"{room.Value - before} {room.Key}");
        yield return "";
        yield return $"{days.Count} days to the last stage: {cleared} cleared, {lost} lost ({100 * cleared / (cleared + lost)} % won), "
            + $"no hearts on {days.Count(static day => day.MinutesWaited > 0)} days.";
        yield return $"A day: {days.Average(static day => day.MinutesPlayed):F0} min of play, {days.Average(static day => day.ItemsGiven):F1} items, "
            + $"{days.Average(static day => day.EndlessHeartMinutesGiven):F0} min of endless hearts.";
        yield return $"Coins a day: {string.Join(", ", coins)}.";
        yield return $"Minutes of play for each room: {string.Join(", ", rooms)}.";
    }
}
