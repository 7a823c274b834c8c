/*
 * Plays a whole journey from the options of a command, day after day, and returns 0 when
 * everything is met or 1 on failure. Run starts a new session or resumes one from a kept morning.
 * Travel then alternates a day of the Traveller with Sleep, which asks the Checklist what is
 * missing, picks the next morning and restarts the game there. Save and notebook share one folder
 * for each morning, because resuming needs both.
 */
using System.Diagnostics;

namespace Brindlecourt.Players;

/// <summary>The days of one player from the door to the roof, and on until everything on the <see cref="Checklist"/> is met.</summary>
internal sealed class Journey(Session session, Notebook notebook, int seed, string folder, bool keepsAll)
{
    /// <summary>
    /// Counts days played, not days on the calendar. Sleep gives up after the last of them if
    /// anything is still missing.
    /// </summary>
    private const int MostDays = 45;
    /// <summary>
    /// Added to the day that reaches the roof: with 2, the player comes daily until three days have
    /// a NextStage above the last stage.
    /// </summary>
    private const int DaysOfExtraStages = 2;
    private const int DaysOfHoliday = 8;

    /// <summary>A Monday from which three weeks hold a tower, a fair, an order, the balloon and the attic finds.</summary>
    private static readonly DateTime UsualStart = new(2027, 1, 4, 9, 0, 0);

    public static int Run(Options options)
    {
        var seed = options.Take("seed", 1);
        var start = options.Take("start", UsualStart);
        var language = options.Take("language", "en");
        var firstDay = options.Take("from", 1);
        var folder = options.Take("out", Path.Combine("artifacts", "journey"));
        var isWide = options.Take("wide", false);
        var isTalkative = options.Take("talk", false);
        var keepsAll = options.Take("keep", false);
        var keepsPictures = options.Take("pictures", false);
        var tapeSeconds = options.Take("tape", 0);
        options.RefuseTheRest();

        var kept = MorningFolder(folder, firstDay);
        if (firstDay > 1 && !Directory.Exists(kept))
        {
            throw new UsageException($"No journey has left {kept}.");
        }

        // The start option counts only for a new journey, where its clock time is read as UTC. A
        // resumed one is given the kept folder instead.
        using var session = firstDay > 1
            ? new Session(seed, kept, language)
            : new Session(seed, new DateTimeOffset(start.Ticks, TimeSpan.Zero), language);
        if (isWide)
        {
            Session.Widen();
        }

        session.IsTalkative = isTalkative;
        session.Album = keepsPictures ? new Album(Path.Combine(folder, "pictures")) : null;
        if (tapeSeconds > 0)
        {
            _ = new Tape(session, folder, tapeSeconds);
        }

        var notebook = firstDay > 1 ? Notebook.Read(kept) : new Notebook();
        // A resumed journey keeps all its mornings; otherwise Sleep would delete the very folder
        // it was resumed from after the first day.
        return new Journey(session, notebook, seed, folder, keepsAll || firstDay > 1).Travel(language) ? 0 : 1;
    }

    private static string MorningFolder(string folder, int day) => Path.Combine(folder, $"day{day:00}");

    private bool Travel(string language)
    {
        var watch = Stopwatch.StartNew();
        var traveller = new Traveller(session, notebook, seed, language);
        Directory.CreateDirectory(folder);
        try
        {
            do
            {
                traveller.SpendDay();
                Console.WriteLine($"Day {notebook.Days.Count}, {notebook.Days[^1]}");
            }
            while (Sleep());

            // The day lines were printed as they came, so only the averages behind them are left.
            Console.WriteLine(string.Join('\n', notebook.Diary().Skip(notebook.Days.Count)));
            Console.WriteLine($"The journey has met everything, in {watch.Elapsed.TotalSeconds:F0} s.");
            return true;
        }
        catch (Exception exception)
        {
            var (day, failed) = (notebook.Days.Count, Path.Combine(folder, "failed"));
            Console.Error.WriteLine(session.Describe());
            Console.Error.WriteLine($"The journey has FAILED on day {day}: {(exception is PlayerFailure ? exception.Message : exception)}");
            // Goes to a folder of its own, so that the morning of this day stays as it was and can
            // be played again.
            session.Keep(failed);
            Console.Error.WriteLine($"The save of this moment lies in {failed}. The same options and '--from {day}' play the day again.");
            return false;
        }
        finally
        {
            File.WriteAllLines(Path.Combine(folder, "diary.txt"), notebook.Diary());
        }
    }

    /// <summary>Closes the game until the next morning on which the player comes. False when nothing is left to meet.</summary>
    private bool Sleep()
    {
        var missing = Checklist.FindMissing(notebook);
        if (missing.Count == 0)
        {
            return false;
        }

        if (notebook.Days.Count == MostDays)
        {
            throw new PlayerFailure($"The player has never met: {string.Join(", ", missing)}");
        }

        var kept = MorningFolder(folder, notebook.Days.Count + 1);
        // The next morning is worked out before the game closes, as that reads the game's tables.
        // The notebook then follows into the folder that the session was given.
        session.CloseAndStart(FindNextMorning(missing) - session.Now, kept);
        notebook.Write(kept);
        if (!keepsAll)
        {
            // With the rooms that it has downloaded, a morning takes up to 50 MB.
            new Disk().DeleteFolder(MorningFolder(folder, notebook.Days.Count));
        }

        return true;
    }

    /// <summary>Every day up to the roof and a little longer; then a holiday beyond the end of the prize; then whenever something is on.</summary>
    private DateTimeOffset FindNextMorning(List<string> missing)
    {
        var tomorrow = notebook.Days[^1].Morning.AddDays(1);
        if (notebook.Days.Count(static day => day.NextStage > Checklist.Stages) <= DaysOfExtraStages)
        {
            return tomorrow;
        }

        var mornings = Enumerable.Range(0, 366).Select(days => tomorrow.AddDays(days));
        if (!notebook.Has(Checklist.RewardFrom(Checklist.ComeBack)))
        {
            // Without a prize the end is 0, and Skip(7) from tomorrow gives the eighth day after
            // the last morning. A later end moves it further. The holiday is repeated until the
            // come-back reward is paid.
            var prizeEnd = UserDataAccessorManager.ExtraRankingDataAccessor.CurrentEventMaster?.FinishedAt ?? 0;
            return mornings.Skip(DaysOfHoliday - 1).First(morning => morning.ToUnixTimeSeconds() >= prizeEnd);
        }

        // If none of the 366 mornings fits, tomorrow is played all the same, and MostDays sets the
        // limit.
        return mornings.FirstOrDefault(morning => Checklist.CanMeet(missing, morning), tomorrow);
    }
}
