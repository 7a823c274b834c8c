using System.Collections;
using System.Globalization;
using System.Numerics;
using Brindlecourt.Engine.Desktop;

namespace Brindlecourt.App;

/// <summary>
/// Does in the window what a file says, one deed in each line: <c>wait 1.5</c>, <c>tap 375 1200</c>,
/// <c>drag 100 700 400 700 0.3</c>, <c>type Nell</c>, <c>key Back</c>, <c>shot pictures/title.png</c>, <c>play</c>, <c>close</c>.
/// Places are design pixels from the upper left corner of the 750 x 1334 screen. <c>wait StartButton</c> waits until an object of
/// that name can be seen, <c>tap StartButton</c> taps its middle. <c>play 3</c> makes the three best moves of a stage, <c>play</c>
/// alone all of them, and <c>play 0</c> waits for the board's rest.
/// <c>read Look1</c> taps through a story until that object can be seen. Figures, furniture and the windows of
/// the mansion are tapped by name too. <c>cleared 25</c> comes home as if all stages up to that one were cleared;
/// <c>dismiss SaleWindow</c> closes the windows until that one is on top, or none is left.
/// <c>stage 7</c> goes straight into that stage, <c>moves 60</c> makes sure of winning it, <c>coins 500</c> fills the purse.
/// <c>told kitchen01</c> counts that story as read, <c>stamps 40</c> adds to the season and <c>gathered 100</c> to the fair.
/// <c>window 1366 768</c> gives the window another size, <c>window maximized</c> all of the display, and <c>looks home</c> takes a
/// picture in each shape that a window often has.
/// <c>do arrival.steps</c> does what that file beside the script says. A line that begins with # is a remark.
/// A script that fails leaves <c>failed.png</c>.
/// </summary>
internal sealed class ScriptPlayer : Behaviour
{
    private const float TapSeconds = 0.08f;
    private const float ReadingSeconds = 0.2f;
    private const float LongestWait = 60f;
    private const float ResizeSeconds = 0.7f;

    // A laptop's and a desktop's display, a very wide one, an old one, and the portrait screen.
    private static readonly WindowShape[] Looks = [new(1366, 768), new(1920, 1080), new(2560, 1080), new(1024, 768), new(750, 1334)];

    public static void Play(string file, DesktopWindow window)
    {
        var steps = ReadFile(file, window);
        var player = new SceneObject("Script").AddComponent<ScriptPlayer>();
        player.Object.Keep();
        player.StartRoutine(steps, onFailed: _ =>
        {
            Environment.ExitCode = 1;
            TakePicture("failed.png");
            window.Close();
        });
    }

    private static IEnumerator ReadFile(string file, DesktopWindow? window) => DoAll(new Queue<IEnumerator>(
        File.ReadLines(file).Select((line, index) => Read(line, file, $"{file}, line {index + 1}", window)).OfType<IEnumerator>()));

    /// <summary>Forgets each deed behind it, or the stage that it has played would stay in memory.</summary>
    private static IEnumerator DoAll(Queue<IEnumerator> deeds)
    {
        while (deeds.TryDequeue(out var deed))
        {
            yield return deed;
        }
    }

    /// <summary>The deed of one line; null when it has none.</summary>
    public static IEnumerator? Read(string line, string file, string place, DesktopWindow? window = null)
    {
        try
        {
            return line.Split(' ', StringSplitOptions.RemoveEmptyEntries) switch
            {
                [] or ["#", ..] => null,
                ["do", var steps] => ReadFile(Path.Combine(Path.GetDirectoryName(file)!, steps), window),
                ["wait", [>= '0' and <= '9', ..] seconds] => Pause(Number(seconds)),
                ["wait", var name] => Await(name, place),
                ["read", var name] => ReadStory(name, place),
                ["tap", var name] => Tap(name, place),
                ["tap", var x, var y] => Drag(Point(x, y), Point(x, y), TapSeconds),
                ["drag", var x, var y, var toX, var toY, var seconds] => Drag(Point(x, y), Point(toX, toY), Number(seconds)),
                ["play"] => MovePlayer.Play(int.MaxValue),
                ["play", var moves] => MovePlayer.Play((int)Number(moves)),
                ["cleared", var stage] => Do(() => SkipStages((int)Number(stage), SceneName.MyRoom)),
                ["told", var story] => Do(() => SkipStory(story)),
                ["stamps", var points] => Do(() => UserDataAccessorManager.SeasonEventDataAccessor.AddScore((int)Number(points))),
                ["gathered", var score] => Do(() => UserDataAccessorManager.RankingEventDataAccessor.AddScore((int)Number(score))),
                ["dismiss", var name] => DismissWindows(name),
                ["stage", var stage] => Do(() => SkipStages((int)Number(stage) - 1, SceneName.Puzzle)),
                ["moves", var moves] => Do(() => World.Find<PuzzlePresenter>()!.ActionCountPresenter.IncrementLimit((int)Number(moves))),
                ["coins", var coins] => Do(() => UserDataAccessorManager.CurrencyDataAccessor.Add(CurrencyType.ChargesCoin, (int)Number(coins))),
                ["type", ..] => Do(() => Keys.Type(line.Trim()["type ".Length..])),
                ["key", var name] when Enum.TryParse<Key>(name, out var key) => Do(() => Keys.Press(key)),
                ["shot", var name] => Do(() => TakePicture(name)),
                ["window", "maximized"] => Do(() => window!.Shape = window.Shape with { IsMaximized = true }),
                ["window", var width, var height] => Do(() => window!.Shape = new WindowShape((int)Number(width), (int)Number(height))),
                ["looks", var name] => TakeLooks(name, window!),
                ["close"] => Do(window!.Close),
                _ => throw new FormatException($"Nobody can do '{line}'."),
            };
        }
        catch (FormatException exception)
        {
            throw new InvalidDataException($"{place}: {exception.Message}", exception);
        }
    }

    private static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);

    private static Vector2 Point(string x, string y) => new(Number(x), Number(y));

    private static IEnumerator Pause(float seconds)
    {
        // Game time: on a busy machine it slows down, and so do the animations that are waited for.
        yield return Wait.Seconds(seconds);
    }

    private static IEnumerator Await(string name, string place)
    {
        for (var start = Time.ScreenNow; Find(name) is null;)
        {
            if (Time.ScreenNow > start + LongestWait)
            {
                throw new TimeoutException($"{place}: no '{name}' has come.");
            }

            yield return null;
        }
    }

    private static IEnumerator Tap(string name, string place)
    {
        yield return Await(name, place);
        var target = Find(name)!;
        var pixel = target.Area is { } area
            ? Camera.WorldToScreen(null, target.ToWorld(area.Rectangle.Center))
            : Camera.WorldToScreen(Camera.Main, target.GetBelow<Collider>()!.Bounds.Center);
        yield return Finger.Drag(pixel, pixel, TapSeconds);
    }

    private static void SkipStory(string storyKey)
    {
        var progress = UserDataAccessorManager.StoryProgressDataAccessor;
        progress.FinishStory(storyKey);
        progress.ClearJustFinishedStory();
    }

    private static IEnumerator DismissWindows(string wanted)
    {
        yield return Pause(3f);
        while (World.Find<ScenePresenter>()?.CanvasStack.TopCanvas is { } top && top.Object.Name != wanted)
        {
            Keys.Press(Key.Back);
            yield return Pause(1f);
        }
    }

    private static void SkipStages(int lastStage, string nextScene)
    {
        var puzzleData = UserDataAccessorManager.PuzzleDataAccessor;
        puzzleData.IncreaseCurrentStageNo(lastStage + 1 - puzzleData.CurrentStageNo);
        SceneNavigator.Instance.Change(nextScene);
    }

    /// <summary>Takes the first choice and the name that is offered.</summary>
    private static IEnumerator ReadStory(string name, string place)
    {
        for (var start = Time.ScreenNow; Find(name) is null && Time.ScreenNow < start + LongestWait;)
        {
            var next = World.Find<ScenePresenter>()?.CanvasStack.TopCanvas switch
            {
                StoryWindow => "TextTouchArea",
                StorySelectDialog => "Choice1",
                UserNameInputWindow => "OkButton",
                _ => null,
            };
            yield return next is null ? null : Tap(next, place);
            yield return Pause(ReadingSeconds);
        }

        yield return Await(name, place);
    }

    /// <summary>None as long as a curtain hides everything.</summary>
    private static SceneObject? Find(string name) => SceneNavigator.Instance is { IsTransition: true }
        ? null
        : World.FindAll<Behaviour>()
            .Find(part => part.Object.Name == name && part is Area or RoomCharacter or RoomObjectHolder or MansionFloorRoom)?.Object;

    private static IEnumerator Do(Action deed)
    {
        deed();
        yield return null;
    }

    private static void TakePicture(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, PictureFile.ToPng(Photo.TakeScreen()!));
    }

    private static IEnumerator TakeLooks(string name, DesktopWindow window)
    {
        var before = window.Shape;
        foreach (var look in Looks)
        {
            window.Shape = look;
            yield return Pause(ResizeSeconds);
            TakePicture($"{name}_{look.Width}x{look.Height}.png");
        }

        window.Shape = before;
        yield return Pause(ResizeSeconds);
    }

    private static IEnumerator Drag(Vector2 from, Vector2 to, float seconds)
    {
        // The window may have another size by then.
        yield return Finger.Drag(ToScreen(from), ToScreen(to), seconds);
    }

    private static Vector2 ToScreen(Vector2 design) =>
        (new Vector2(Screen.Width, Screen.Height) / 2f)
        + (new Vector2(design.X - (Screen.DesignWidth / 2f), (Screen.DesignHeight / 2f) - design.Y) * Screen.PixelsPerDesignPixel);
}
