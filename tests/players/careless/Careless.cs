/*
 * Plays the seeds one after another, each in a game of its own, and prints the outcome of each. An
 * exception during play fails only its own seed, and the loop goes on with the next. The exit code
 * is 0 when no seed failed, otherwise 1.
 */
using System.Diagnostics;

namespace Brindlecourt.Players;

/// <summary>The command "careless": one <see cref="CarelessGame"/> for each seed, and what they have reached together.</summary>
internal static class Careless
{
    public static int Run(Options options)
    {
        var (firstSeed, count) = (options.Take("seed", 1), options.Take("games", 1));
        var (minutes, isWide, isTalkative) = (options.Take("minutes", 10), options.Take("wide", false), options.Take("talk", false));
        options.RefuseTheRest();

        var (watch, tally, failedSeeds) = (Stopwatch.StartNew(), new Tally(), new List<int>());
        // With --seed 5 --games 3 these are the seeds 5, 6 and 7.
        foreach (var seed in Enumerable.Range(firstSeed, count))
        {
            // Disposed at the end of the loop's body, after the catch, which can therefore still
            // ask the game to describe itself.
            using var game = new CarelessGame(seed, tally, isWide, isTalkative);
            try
            {
                game.Play(TimeSpan.FromMinutes(minutes));
                Console.WriteLine($"seed {seed}, {game}: sound");
            }
            catch (Exception exception)
            {
                failedSeeds.Add(seed);
                Console.WriteLine($"""
                    seed {seed}, {game}: FAILED
                    {(exception is PlayerFailure ? exception.Message : exception)}
                    {game.Describe()}
                    Again: careless --seed {seed} --minutes {minutes}{(isWide ? " --wide true" : "")} --talk true

                    """);
            }
        }

        Console.WriteLine(tally);
        Console.WriteLine($"{count - failedSeeds.Count} of {count} games were sound, in {watch.Elapsed.TotalSeconds:0} s.");
        return failedSeeds.Count == 0 ? 0 : 1;
    }
}
