using Brindlecourt.Engine;

namespace Brindlecourt.Bench;

/// <summary>
/// A script of the folder "tours", played once in a new process: every scene and window on its way is there for the first time.
/// Beside the deeds of the window's scripts it knows <c>day 2027-01-12 09:00</c> as its first one, <c>after hall03</c> for the last
/// story told on earlier visits, <c>wide</c> for a laptop's window, <c>heartless</c>, which takes all hearts, and
/// <c>rest the shop</c>, which leaves the game alone and counts what it allocates.
/// </summary>
internal sealed class Tour
{
    public const string UsualDay = "2026-12-21 09:00";

    private const double GoalMilliseconds = 33;
    private const int FramesAtRest = 600;

    private readonly List<(FrameCost Cost, string Place)> _frames = [];
    private readonly List<(string Place, long MostBytes, long MostBytesAtTick)> _rests = [];
    private readonly HashSet<string> _windows = [];
    private string _line = "";
    private bool _wasCovered = true;

    public static IEnumerable<string> Names => Directory.GetFiles(Folder).Select(static file => Path.GetFileNameWithoutExtension(file)).Order();

    private static string Folder => Path.Combine(AppContext.BaseDirectory, "tours");

    /// <summary>By a fade, or because the first picture is still to come.</summary>
    private static bool IsCovered =>
        Scenes.CurrentName is "" or SceneName.First || SceneNavigator.Instance.IsTransition || World.Find<SceneTransitionFader>() is not null;

    public IEnumerable<Result> Measure(string name)
    {
        var lines = File.ReadAllLines(Path.Combine(Folder, $"{name}.script"));
        using var game = new Session(lines.FirstOrDefault(line => line.StartsWith("day ", StringComparison.Ordinal))?["day ".Length..] ?? UsualDay);
        game.FrameEnded += Note;
        foreach (var (index, line) in lines.Index())
        {
            _line = $"line {index + 1}";
            switch (line.Split(' ', 2))
            {
                case ["day", _]:
                    break;
                case ["after", var story]:
                    Session.SkipTo(story);
                    break;
                case ["wide"]:
                    Screen.ResizeWindow(Session.Laptop.Width, Session.Laptop.Height);
                    break;
                case ["heartless"]:
                    var stamina = UserDataAccessorManager.StaminaDataAccessor;
                    stamina.ApplyPenalty(stamina.CalcPuzzlePenaltyLifeBaseTime(stamina.CalcCurrentPuzzleLife()));
                    break;
                case ["rest", var place]:
                    Rest(game, place);
                    break;
                default:
                    game.Do(line);
                    break;
            }
        }

        Details.Write($"Windows: {string.Join(' ', _windows)}");
        var (slowest, where) = _frames.MaxBy(frame => frame.Cost.Time);
        var milliseconds = slowest.Time.TotalMilliseconds;
        yield return new Result(
            $"Slowest first frame, {name}", $"{milliseconds:0.0} ms", $"below {GoalMilliseconds} ms", milliseconds < GoalMilliseconds,
            $"of {_frames.Count} with {_windows.Count} windows: {where}; {slowest}");

        var worst = _rests.MaxBy(rest => rest.MostBytes);
        yield return new Result(
            $"Most bytes a frame at rest, {name}", $"{worst.MostBytes} bytes", "none", worst.MostBytes == 0,
            $"{(worst.MostBytes > 0 ? worst.Place : $"in {_rests.Count} places")}; a clock's new text takes up to {_rests.Max(rest => rest.MostBytesAtTick)}");
    }

    /// <summary>Those of hidden clocks too.</summary>
    private static int HashTexts(ReadOnlyItems<SceneObject> objects)
    {
        var hash = default(HashCode);
        foreach (var each in objects)
        {
            hash.Add(each.Get<Label>()?.Text);
            hash.Add(HashTexts(each.Children));
        }

        return hash.ToHashCode();
    }

    /// <summary>The frames in which a fade begins or ends count, unless they bring the very first picture.</summary>
    private void Note(FrameCost cost)
    {
        var window = World.Find<ScenePresenter>()?.CanvasStack.TopCanvas?.Object.Name;
        var isCovered = IsCovered;
        if (!(_wasCovered && (isCovered || SceneHistory.PreviousScene is null or "")))
        {
            var place = $"{window ?? Scenes.CurrentName}, {_line}";
            _frames.Add((cost, place));
            if ((cost.Time - cost.WaitingForCore).TotalMilliseconds > GoalMilliseconds / 2)
            {
                Details.Write($"{(cost.Time - cost.WaitingForCore).TotalMilliseconds,4:0} ms of its own: {place}; {cost}, {cost.Bytes / 1000} kB");
            }
        }

        _wasCovered = isCovered;
        if (window is not null)
        {
            _windows.Add(window);
        }
    }

    private void Rest(Session game, string place)
    {
        // Until windows have opened and first words have been said.
        game.Do("wait 8");
        var (frames, most, mostAtTick, ticks) = (0, 0L, 0L, 0);
        var texts = HashTexts(World.Current.Roots);
        game.FrameEnded += Count;
        game.RunUntil(() => frames == FramesAtRest);
        game.FrameEnded -= Count;
        _rests.Add((place, most, mostAtTick));
        if (most > 0 || mostAtTick > 0)
        {
            Details.Write($"At rest, {place}: up to {most} bytes, and {mostAtTick} in the {ticks} frames in which a text changed");
        }

        void Count(FrameCost cost)
        {
            frames++;
            if (texts == (texts = HashTexts(World.Current.Roots)))
            {
                most = Math.Max(most, cost.Bytes);
            }
            else
            {
                (mostAtTick, ticks) = (Math.Max(mostAtTick, cost.Bytes), ticks + 1);
            }
        }
    }
}
