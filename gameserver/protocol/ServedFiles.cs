namespace Brindlecourt;

/// <summary>The folder that the packer writes and the server hands out. Its four roots are also the paths of the addresses.</summary>
public static class ServedFiles
{
    /// <summary>Below the packed content.</summary>
    public const string Folder = "server";

    public const string MasterRoot = "master/";
    public const string StagesRoot = "stages/";
    public const string AssetsRoot = "assets/";
    public const string PagesRoot = "pages/";

    /// <summary>Holds an <see cref="ApiSchema.FetchUpdate.Response"/>.</summary>
    public const string VersionsFile = "versions.json";

    /// <summary>Holds an <see cref="EventCalendar"/>.</summary>
    public const string EventsFile = "events.json";
}

/// <summary>What the server has to know of the two kinds of ranking.</summary>
public sealed record EventCalendar(List<RankedEvent> Rankings, List<RankedEvent> ExtraRankings);

/// <param name="GoalType">What is collected, by its name in the tables.</param>
/// <param name="GoalCount">The score with which one may join.</param>
public sealed record RankedEvent(int Id, int StartedAt, int FinishedAt, string GoalType, int GoalCount);
