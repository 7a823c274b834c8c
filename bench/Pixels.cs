/*
 * Times how long the window takes to be filled at three resting places: the title, the home and a
 * stage. Judge measures whatever the session shows at that moment, so each call has to follow the
 * steps that lead there.
 */
namespace Brindlecourt.Bench;

/// <summary>What it takes to fill a maximised window, which the other figures leave out.</summary>
internal static class Pixels
{
    private const int Rounds = 20;
    private const int Pictures = 6;
    /// <summary>
    /// One frame at 60 frames per second, about 16.7 ms.
    /// </summary>
    private const double GoalMilliseconds = 1000 / 60.0;

    public static IEnumerable<Result> Measure()
    {
        using var game = new Session(Tour.UsualDay, Session.Laptop);
        Session.SkipTo("hall03");
        game.Do("wait TapToStart", "wait 1");
        yield return Judge("the title");

        game.Do("tap TapToStart", "wait 3", "dismiss all", "wait 1");
        yield return Judge("home");

        game.Do("stage 31", "wait PuzzleStartProductionUI", "wait 4");
        yield return Judge("a tray");

        Result Judge(string place)
        {
            var processorBefore = Environment.CpuUsage.TotalTime;

            // The best round, for other programs use the machine too.
            var milliseconds = Enumerable.Range(0, Rounds).Min(_ => game.MeasureFilling(Pictures).TotalMilliseconds);
            // Unlike the time, this is an average over all 120 pictures, with their preparation:
            // 6000 ms in total would give 50 ms each. It adds up all threads, so it can exceed the
            // time that passed.
            var processor = (Environment.CpuUsage.TotalTime - processorBefore).TotalMilliseconds / (Rounds * Pictures);
            return new Result(
                $"Pixels of {place}, {Session.Laptop.Width} x {Session.Laptop.Height}", $"{milliseconds:0.0} ms", $"at most {GoalMilliseconds:0.0} ms", milliseconds <= GoalMilliseconds,
                $"{processor:0} ms of processor time");
        }
    }
}
