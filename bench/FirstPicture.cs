using System.Diagnostics;

namespace Brindlecourt.Bench;

/// <summary>How long a program takes to show its first picture and to end, each time in a process of its own.</summary>
internal static class FirstPicture
{
    public const string EmptyWindow = "--empty-window";

    private const int Rounds = 5;

    public static double MeasureEmptyWindow() => Measure("bench", EmptyWindow);

    public static double MeasureTitle(string folder)
    {
        // On a Japanese system the title comes first; others ask a new player for the language.
        Environment.SetEnvironmentVariable("LANG", "ja_JP");
        Environment.SetEnvironmentVariable("BRINDLECOURT_DATA", folder);
        var script = Path.Combine(Directory.CreateDirectory(folder).FullName, "title.script");
        File.WriteAllText(script, "wait TapToStart\nclose\n");
        return Measure("Brindlecourt", "--script", script);
    }

    private static double Measure(string program, params string[] arguments)
    {
        var best = double.PositiveInfinity;
        for (var i = 0; i < Rounds; i++)
        {
            var start = Stopwatch.GetTimestamp();
            using var process = Process.Start(Path.Combine(AppContext.BaseDirectory, program), arguments);
            process.WaitForExit();
            if (process.ExitCode != 0)
            {
                throw new InvalidOperationException($"{program} ended with {process.ExitCode}.");
            }

            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalSeconds);
        }

        return best;
    }
}
