namespace Brindlecourt.Stages;

/// <summary>What to play.</summary>
/// <param name="Names">None for all stages.</param>
/// <param name="Moves">How many moves the player has; 0 for as many as the stage gives.</param>
/// <param name="IsCasual">Whether the player thinks at every other move only.</param>
/// <param name="IsHasty">Whether to look for what goes wrong when much happens at once, instead of playing to win.</param>
/// <param name="IsWorker">Whether the results are for another process to read.</param>
internal sealed record Request(IReadOnlyList<string> Names, int Games, int Jobs, int Seed, int Moves, bool IsCasual, bool IsHasty, bool IsWorker)
{
    public static Request? Parse(string[] arguments)
    {
        var names = new List<string>();
        var request = new Request(
            names, Games: 100, Jobs: 1, Seed: Environment.TickCount & 0xFFFF, Moves: 0, IsCasual: false, IsHasty: false, IsWorker: false);
        for (var i = 0; i < arguments.Length; i++)
        {
            var number = i + 1 < arguments.Length && int.TryParse(arguments[i + 1], out var value) ? value : 0;
            switch (arguments[i])
            {
                case "--worker":
                    request = request with { IsWorker = true };
                    continue;
                case "--casual":
                    request = request with { IsCasual = true };
                    continue;
                case "--hasty":
                    request = request with { IsHasty = true };
                    continue;
                case var name when !name.StartsWith('-'):
                    names.Add(name);
                    continue;
                case "--games" when number > 0:
                    request = request with { Games = number };
                    break;
                case "--jobs" when number > 0:
                    request = request with { Jobs = number };
                    break;
                case "--seed" when number > 0:
                    request = request with { Seed = number };
                    break;
                case "--moves" when number > 0:
                    request = request with { Moves = number };
                    break;
                default:
                    return null;
            }

            i++;
        }

        return request;
    }
}
