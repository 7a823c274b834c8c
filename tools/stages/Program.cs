/*
 * Reads the arguments, gathers the stages to play and prints statistics for each one. With one job
 * the games run here, one after another; with more, this program starts itself again as workers
 * and merges the results they write as JSON. The exit code is 2 for bad arguments, 1 when reading
 * or playing showed a problem, and 0 otherwise.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text.Json;
using Brindlecourt;
using Brindlecourt.Content;
using Brindlecourt.Stages;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (Request.Parse(args) is not { } request)
{
    Console.Error.WriteLine("""
        usage: stages [STAGE...] [--games N] [--jobs N] [--seed N] [--moves N] [--casual] [--hasty]

        Plays stages without a window and tells how often they are cleared. STAGE is a number, the name of a stage in
        default/, or a FILE.stage, which needs no build; without one, all are played.
        There are 100 games of each, and one process plays them.
        With more moves than the stage gives, it also tells how many would have been enough for 9, 8, 5 and 3 of 10 players.
        The player sees every match. A casual one thinks at every other move only, and else takes any match in between.
        A hasty player does not want to win, but to find out what goes wrong when everything happens at once.
        """);
    return 2;
}

GameContent.Open();
var stages = StageLibrary.Load().FindAll(stage => request.Names.Count == 0 || request.Names.Contains(stage.Name));
var problems = new Problems();
foreach (var file in request.Names.Where(File.Exists))
{
    if (StageReader.Read(file, problems, isTrial: true) is { } setting)
    {
        stages.Add((file, setting));
    }
}

// These go to the error stream because a worker's standard output must hold nothing but JSON.
Console.Error.Write(string.Concat(problems.Lines.Select(line => $"{line}\n")));
var hasProblems = problems.Count > 0;
foreach (var (name, setting) in stages)
{
    var results = request.Jobs > 1 ? PlayInWorkers(name) : Play(setting);
    if (request.IsWorker)
    {
        Console.WriteLine(JsonSerializer.Serialize(results));
        continue;
    }

    var cleared = results.FindAll(result => result.IsCleared);
    // DefaultIfEmpty lets the average be 0 when no game was cleared, as Average throws on an empty
    // list.
    Console.WriteLine(
        $"{name,6}: {(float)cleared.Count / results.Count,5:P0} cleared, {cleared.Select(result => result.MovesLeft).DefaultIfEmpty().Average(),4:F1} moves left, "
        + $"{results.Average(result => result.Shuffles):F2} shuffles, {results.Average(result => result.MachineSeconds) * 1000,4:F0} ms a game");
    if (request.Moves > 0)
    {
        // A game that was not cleared sorts last. With 100 games the share 0.9 picks index 89, the
        // 90th smallest need; if only 85 were cleared, that is int.MaxValue and prints "more".
        var needed = results.Select(result => result.IsCleared ? request.Moves - result.MovesLeft : int.MaxValue).Order().ToList();
        string[] enough = [.. new[] { 0.9, 0.8, 0.5, 0.3 }.Select(share => needed[(int)(share * (needed.Count - 1))])
            .Select(moves => moves == int.MaxValue ? "more" : $"{moves}")];
        Console.WriteLine($"        enough moves for 9, 8, 5 and 3 of 10: {string.Join(", ", enough)}");
    }

    foreach (var problem in results.Where(result => result.Problem.Length > 0).CountBy(result => result.Problem).Take(5))
    {
        hasProblems = true;
        Console.WriteLine($"        {problem.Value} x {problem.Key}");
    }
}

return hasProblems ? 1 : 0;

List<GameResult> Play(PuzzleStageSetting setting)
{
    var results = new List<GameResult>();
    for (var i = 0; i < request.Games; i++)
    {
        // Seeding comes before the game is built, since building it already draws random pieces.
        // The seed in a problem line can be passed to --seed with --games 1.
        Chance.Seed(request.Seed + i);
        // Each game needs its own copy, because playing counts down the goals in the setting.
        // Disposing ends the world before the next game makes one.
        using var game = new StageGame(PuzzleStageSetting.Clone(setting), request.Moves, request.IsCasual);
        var result = request.IsHasty ? game.PlayHastily() : game.Play();
        results.Add(result.Problem.Length > 0 ? result with { Problem = $"seed {request.Seed + i}: {result.Problem}" } : result);
    }

    return results;
}

// There is one world in a process, so several games at once need several processes.
List<GameResult> PlayInWorkers(string name)
{
    var workers = new List<Process>();
    for (var i = 0; i < request.Jobs && i < request.Games; i++)
    {
        // Shares the games out with the remainder going to the first workers: 100 games and 3 jobs
        // give 34, 33 and 33.
        var games = (request.Games + request.Jobs - 1 - i) / request.Jobs;
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true };
        // Without --jobs a worker plays by itself and starts no more workers. Seeds lie a full
        // count of games apart, so no two workers share one.
        string[] words = [name, "--worker", "--games", $"{games}", "--seed", $"{request.Seed + (i * request.Games)}"];
        words = request.Moves > 0 ? [.. words, "--moves", $"{request.Moves}"] : words;
        words = request.IsCasual ? [.. words, "--casual"] : words;
        words = request.IsHasty ? [.. words, "--hasty"] : words;
        // When the dotnet host runs the program, it needs the path of the assembly as its first
        // argument.
        foreach (var word in Environment.ProcessPath!.EndsWith("dotnet") ? [typeof(StageGame).Assembly.Location, .. words] : words)
        {
            start.ArgumentList.Add(word);
        }

        workers.Add(Process.Start(start)!);
    }

    // All workers are running before the first is read, so reading them in turn does not make them
    // play in turn.
    return [.. workers.SelectMany(worker => JsonSerializer.Deserialize<List<GameResult>>(worker.StandardOutput.ReadToEnd())!)];
}
