namespace Brindlecourt.Bench;

/// <summary>Busy boards against their own sprites, drawn with the bare library.</summary>
internal static class Boards
{
    private const double GoalTimes = 1.5;
    private const double FrameMilliseconds = 1000 / 60.0;

    public static IEnumerable<Result> Measure()
    {
        GameContent.Open();
        var (seconds, values, writes) = FirstStart.Measure();
        yield return new Result("First start of the save file", $"{seconds:0.00} s", Remark: $"{values} values in {writes} writes");

        using var race = new Race();
        var board = race.Run(FullBoard.Make, frames: 60, rounds: 40);
        yield return Average("Full board, a frame", board) with { Goal = $"at most {GoalTimes} times", IsMet = Times(board) <= GoalTimes };

        foreach (var (what, start) in new (string, Func<IDisposable>)[] { ("Cascade", Cascade.Start), ("Belt and planes", BeltAndPlanes.Start) })
        {
            var laps = race.Run(start, frames: 240, rounds: 5);
            var slowest = laps.Max(lap => lap.Ours);
            yield return Average($"{what}, a frame", laps);
            yield return new Result($"{what}, slowest frame", $"{slowest:0.0} ms", $"below {FrameMilliseconds:0.0} ms", slowest < FrameMilliseconds);
        }
    }

    private static double Times(List<Lap> laps) => laps.Sum(lap => lap.Ours) / laps.Sum(lap => lap.Bare);

    private static Result Average(string what, List<Lap> laps) => new(
        what, $"{Times(laps):0.00} times", Remark: $"{laps.Average(lap => lap.Ours):0.00} ms, bare library {laps.Average(lap => lap.Bare):0.00} ms");
}
