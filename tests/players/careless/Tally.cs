namespace Brindlecourt.Players;

/// <summary>How often each place, trouble and payment was met, and which windows of the game never were.</summary>
internal sealed class Tally
{
    /// <summary>Nothing opens the first two, and the last is for phones.</summary>
    private static readonly Type[] OutOfReach = [typeof(VideoRewardWindow), typeof(RoomTutorialMessage), typeof(AppTrackingRequestDialog)];

    private static readonly Type[] Screens =
    [
        typeof(ScenePresenter), typeof(StackableCanvas), typeof(SystemOverlay),
        typeof(MansionView), typeof(PuzzleTutorialView), typeof(PuzzleUsingSubItemView), typeof(PuzzleGetStarProductionUI),
    ];

    private readonly SortedDictionary<string, SortedDictionary<string, int>> _counts = [];
    private readonly List<Type> _places =
    [
        .. typeof(SceneName).Assembly.GetTypes()
            .Where(static type => !type.IsAbstract && type != typeof(StackableCanvas) && type != typeof(DialogBoxBase))
            .Where(static type => Screens.Any(type.IsAssignableTo))
            .Except(OutOfReach),
    ];

    public void Count(string heading, string what)
    {
        _counts.TryAdd(heading, []);
        _counts[heading][what] = _counts[heading].GetValueOrDefault(what) + 1;
    }

    /// <summary>Before each careless deed, so a place counts only if something was done to it.</summary>
    public void CountPlaces()
    {
        foreach (var type in World.FindAll<Behaviour>().Select(static part => part.GetType()).Distinct().Where(_places.Contains))
        {
            Count("Deeds in", type.Name);
        }
    }

    public override string ToString()
    {
        var missed = _places.Select(static type => type.Name)
            .Except(_counts.GetValueOrDefault("Deeds in")?.Keys ?? (IEnumerable<string>)[]).Order().ToList();
        return string.Join('\n', _counts.Select(static group => $"{group.Key}: {string.Join(", ", group.Value.Select(static count => $"{count.Key} {count.Value}"))}"))
            + $"\nReached {_places.Count - missed.Count} of {_places.Count} scenes and windows. Missed: {string.Join(", ", missed.DefaultIfEmpty("none"))}";
    }
}
