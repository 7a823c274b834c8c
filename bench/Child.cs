using System.Diagnostics;

namespace Brindlecourt.Bench;

/// <summary>A measurement in a process of its own, where nothing has been compiled, read or allocated yet.</summary>
internal static class Child
{
    /// <param name="folder">Takes the player's data.</param>
    public static ProcessStartInfo Describe(string program, string folder, params string[] arguments) =>
        new(Path.Combine(AppContext.BaseDirectory, program), arguments)
        {
            Environment =
            {
                ["BRINDLECOURT_DATA"] = Directory.CreateDirectory(folder).FullName,
                ["BRINDLECOURT_SERVER"] = "",

                // On a Japanese system the title comes first; others ask a new player for the language.
                ["LANG"] = "ja_JP",
            },
        };

    public static List<Result> Measure(string folder, params string[] arguments)
    {
        var start = Describe("bench", folder, arguments);
        start.RedirectStandardOutput = true;
        using var process = Process.Start(start)!;
        var results = new List<Result>();
        while (process.StandardOutput.ReadLine() is { } line)
        {
            if (Result.Parse(line) is { } result)
            {
                results.Add(result);
                Console.Error.WriteLine($"  {result}");
            }
        }

        process.WaitForExit();
        return process.ExitCode == 0 ? results : [.. results, new Result(string.Join(' ', arguments), "broke off", IsMet: false)];
    }
}
