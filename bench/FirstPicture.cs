/*
 * Times whole processes from launch to exit and judges the game by what it needs beyond an empty
 * window. Measure writes a script that closes the game at its title, and Best runs each program
 * several times and keeps the shortest time. The order matters, for the later starts reuse the
 * folder that round 0 of the new player has filled.
 */
using System.Diagnostics;

namespace Brindlecourt.Bench;

/// <summary>How long a program takes to show its first picture and to end, each time in a process of its own.</summary>
internal static class FirstPicture
{
    public const string EmptyWindow = "empty-window";

    private const int Rounds = 5;
    private const double GoalSeconds = 1.2;

    public static IEnumerable<Result> Measure(string folder)
    {
        var script = Path.Combine(Directory.CreateDirectory(folder).FullName, "title.script");
        File.WriteAllText(script, "wait TapToStart\nclose\n");
        var empty = Best(_ => Child.Describe("bench", folder, EmptyWindow));
        // Each round gets a folder of its own, such as start0 to start4, so that no round finds
        // the data of another.
        yield return Compare("First picture, new player", Best(round => Child.Describe("Brindlecourt", $"{folder}{round}", "--script", script)));
        yield return Compare("First picture, later start", Best(_ => Child.Describe("Brindlecourt", $"{folder}0", "--script", script)));

        Result Compare(string what, double seconds) => new(
            what, $"{seconds - empty:+0.00} s", $"at most +{GoalSeconds} s", seconds - empty <= GoalSeconds, $"{seconds:0.00} s, bare window {empty:0.00} s");
    }

    private static double Best(Func<int, ProcessStartInfo> describe) => Enumerable.Range(0, Rounds).Select(describe).Min(static program =>
    {
        // Describe has already created the folder by now, so that is not timed.
        var start = Stopwatch.GetTimestamp();
        using var process = Process.Start(program)!;
        process.WaitForExit();
        return process.ExitCode == 0
            ? Stopwatch.GetElapsedTime(start).TotalSeconds
            : throw new InvalidOperationException($"{program.FileName} ended with {process.ExitCode}.");
    });
}
