/*
 * Keeps the phrases for everything a journey has to meet and works out which are still missing.
 * The constants and phrase builders give the exact strings that the traveller meets and
 * Notebook.Has looks up, so equal text is the only link between them. FindMissing lays the full
 * list, partly drawn from the game's tables, against the notebook. Journey ends when the result is
 * empty, and otherwise hands it to CanMeet, which judges by CalendarOf whether a morning is worth
 * playing.
 */
namespace Brindlecourt.Players;

/// <summary>All that the journey must have met at its end, in the words of the diary.</summary>
internal static class Checklist
{
    /// <summary>
    /// FindMissing throws unless the loaded tables have exactly these three sizes, so new content
    /// has to be entered here as well. Stages is also the roof for Journey and Notebook: a day with
    /// NextStage above 190 has reached it.
    /// </summary>
    public const int Stages = 190;
    public const int Scenes = 79;
    public const int Rooms = 10;

    public const string AllRoomsCleared = "the thanks for all rooms";
    public const string ExtraStage = "an extra stage";
    public const string Loss = "a lost stage";
    public const string Retiring = "a stage left early";
    public const string WaitAtHome = "a heart waited for at home";
    public const string WaitAway = "hearts waited for away";
    public const string StarShortage = "too few stars";
    public const string MovingCode = "a moving code";

    public const string FilmForHeart = "a film for a heart";
    public const string FilmForMoves = "a film for moves";
    public const string FilmForItem = "a film for an item";

    public const string Tower = "a head start from the tower";
    public const string BalloonGoal = "the balloon's goal";
    public const string League = "the end of a fair";
    public const string PrizeList = "the prize's list";
    public const string PrizeEnd = "the end of a prize";

    // Where rewards come from.
    public const string Trays = "trays";
    public const string RoomPresents = "rooms";
    public const string MorningTray = "morning tray";
    public const string Wheel = "wheel";
    public const string Almanac = "almanac";
    /// <summary>
    /// Rewards behind the almanac's locked icons. Buying the bookmark itself is GoldTicket, which
    /// gives "bookmark bought" and not "bookmarked almanac paid".
    /// </summary>
    public const string Bookmark = "bookmarked almanac";
    public const string Order = "order book";
    public const string Fair = "fair";
    /// <summary>
    /// SourceOf can name it as a source, but FindMissing does not ask for it to be paid; the prize
    /// is covered there by PrizeList, PrizeEnd and the winners' window.
    /// </summary>
    public const string Prize = "prize";
    public const string Balloon = "balloon";
    public const string Parcels = "parcels";
    public const string ComeBack = "come-back";
    public const string Welcome = "welcome";

    // What is bought, besides the items.
    public const string CoinPack = "coin pack";
    public const string Basket = "basket";
    public const string GoldTicket = "bookmark";
    public const string Bank = "biscuit tin";
    public const string Sale = "market day";
    public const string SpecialSale = "attic finds";
    public const string Moves = "moves";
    public const string Hearts = "hearts";
    public const string Biscuits = "balloon biscuits";

    /// <summary>
    /// Read anew from the text table at each call, so a lesson added there is demanded without a
    /// change here. Two prefixes are needed because a key that begins with UI_PUZZLE_TUTORIAL_ does
    /// not begin with UI_TUTORIAL_.
    /// </summary>
    public static IEnumerable<string> LessonKeys => MasterDataAccessor.StringMasterData.InfoList.Select(static text => text.Key)
        .Where(static key => key.StartsWith("UI_TUTORIAL_", StringComparison.Ordinal)
            || key.StartsWith("UI_PUZZLE_TUTORIAL_", StringComparison.Ordinal));

    public static string RewardFrom(string source) => $"{source} paid";

    public static string Bought(string thing) => $"{thing} bought";

    public static string Lesson(string textKey) => $"lesson {textKey}";

    public static string Scene(string storyKey) => $"scene {storyKey}";

    public static string Stage(int number) => $"stage {number}";

    public static string Opened(string roomKey) => $"{roomKey} opened";

    public static string Downloaded(string roomKey) => $"{roomKey} downloaded";

    public static string Furnished(string roomKey) => $"{roomKey} furnished";

    /// <summary>Needs a running game, for its tables.</summary>
    public static List<string> FindMissing(Notebook notebook)
    {
        var rooms = MasterDataAccessor.RoomMaster.InfoList.Select(static room => room.RoomKey).ToList();
        var scenes = MasterDataAccessor.StoryConditionMaster.InfoList.Select(static story => story.StoryKey).ToList();
        if ((rooms.Count, scenes.Count, PuzzleStageSettingCache.MaxStage) != (Rooms, Scenes, Stages))
        {
            throw new PlayerFailure($"The game has {rooms.Count} rooms, {scenes.Count} scenes and {PuzzleStageSettingCache.MaxStage} stages.");
        }

        string[] sources = [Trays, RoomPresents, MorningTray, Wheel, Almanac, Bookmark, Order, Fair, Balloon, Parcels, ComeBack];
        string[] wares = [CoinPack, Basket, GoldTicket, Bank, Sale, SpecialSale, Moves, Hearts, Biscuits, .. Goods.Items];
        // The welcome is demanded only if the first morning lies within a test's registration
        // period, start included and end excluded. Days[0] must exist, so a day has to be on
        // record before this is called.
        var hasWelcome = MasterDataAccessor.ABTestMasterData.InfoList.Any(test =>
            notebook.Days[0].Morning.ToUnixTimeSeconds() is var registered && test.RegisteredFrom <= registered && registered < test.RegisteredTo);
        // With ten rooms, ten must be furnished but only nine opened and downloaded, since the
        // first room in the table is skipped for those two.
        string[] all =
        [
            .. Enumerable.Range(1, Stages).Select(Stage), .. scenes.Select(Scene), .. LessonKeys.Select(Lesson),
            .. rooms.Select(Furnished), .. rooms.Skip(1).Select(Opened), .. rooms.Skip(1).Select(Downloaded),
            .. sources.Concat(hasWelcome ? [Welcome] : []).Select(RewardFrom), .. wares.Select(Bought),
            AllRoomsCleared, ExtraStage, Loss, Retiring, WaitAtHome, WaitAway, StarShortage, MovingCode, FilmForHeart, FilmForMoves, FilmForItem,
            Tower, BalloonGoal, League, PrizeList, PrizeEnd, nameof(NoticeWindow), nameof(SeasonEventIntroductionWindow), nameof(QuotaEventWindow),
            nameof(ContinuousClearEventWindow), nameof(ExtraRankingWinnerWindow),
        ];
        return [.. all.Where(thing => !notebook.Has(thing))];
    }

    /// <summary>Whether a day has one of these on its calendar, or one of them needs no calendar.</summary>
    public static bool CanMeet(List<string> missing, DateTimeOffset morning)
    {
        var now = (int)morning.ToUnixTimeSeconds();
        // One thing without a calendar is enough to accept the morning, as null counts as true. If
        // only the balloon's goal is missing, a row of the balloon's table has to be current at
        // that second.
        return missing.Exists(thing => CalendarOf(thing)?.Any(row => row.IsCurrent(now)) ?? true);
    }

    /// <summary>
    /// The thing is matched by its full phrase, so the balloon's goal, its biscuits and its reward
    /// are three entries that share one table. Null stands for no calendar.
    /// </summary>
    private static IEnumerable<IMasterDataPeriod>? CalendarOf(string thing) =>
        thing == BalloonGoal || thing == Bought(Biscuits) || thing == RewardFrom(Balloon) ? MasterDataAccessor.BalloonEventMasterData.InfoList
        : thing == Bought(SpecialSale) ? MasterDataAccessor.SpecialSaleMasterData.InfoList
        : thing == RewardFrom(Order) || thing == nameof(QuotaEventWindow) ? MasterDataAccessor.QuotaEventMasterData.InfoList
        : thing is Tower or nameof(ContinuousClearEventWindow) ? MasterDataAccessor.ContinuousClearEvent.InfoList
        : null;
}
