using System.Diagnostics;
using Brindlecourt;
using Brindlecourt.Bench;
using Brindlecourt.Engine;

const string MemoryOnly = "--memory";

if (args is [FirstPicture.EmptyWindow])
{
    using var window = new BareWindow();
    window.RunOneFrame();
    return;
}

var folder = Directory.CreateTempSubdirectory("bench").FullName;
Log.Written += static (level, text, exception) => Console.Error.WriteLine($"{level}: {text} {exception}".TrimEnd());
GameContent.Open();
Print("", "game", "bare library", "");

PlatformUtility.SetWritablePath(folder);
if (args is [MemoryOnly])
{
    PrintMemory();
    Directory.Delete(folder, recursive: true);
    return;
}

var (seconds, values, writes) = FirstStart.Measure();
Print("First start of the save file", $"{seconds:0.00} s", "", $"{values} values in {writes} writes");

var (title, empty) = (FirstPicture.MeasureTitle(Path.Combine(folder, "title")), FirstPicture.MeasureEmptyWindow());
Print("First picture of the title", $"{title:0.00} s", $"{empty:0.00} s", $"{title - empty:+0.00} s, goal +1.50 s");

var knockFolder = Path.Combine(folder, "knock");
Print("Knock to home, first visit", $"{KnockToHome.Measure(knockFolder):0.00} s", "", "with both fades");
Print("Knock to home, later visit", $"{KnockToHome.Measure(knockFolder):0.00} s", "", "with both fades");

using (var race = new Race())
{
    var board = race.Run(FullBoard.Make, frames: 60, rounds: 40);
    PrintAverage("Full board, a frame", board, ", goal 2.0");

    var cascade = race.Run(Cascade.Start, frames: 240, rounds: 5);
    PrintAverage("Cascade, a frame", cascade, "");
    PrintSlowest("Cascade, the slowest frame", cascade);

    var planes = race.Run(BeltAndPlanes.Start, frames: 240, rounds: 5);
    PrintAverage("Belt and planes, a frame", planes, "");
    PrintSlowest("Belt and planes, the slowest", planes);

    foreach (var scene in new[] { SceneName.Title, SceneName.MyRoom, SceneName.Puzzle })
    {
        // A figure that begins a new gesture is not at rest, and takes a few bytes in that one frame.
        var laps = race.Run(() => GameScene.Show(scene), frames: 60, rounds: 1);
        Print($"{scene} at rest, a frame", $"{laps.Max(lap => lap.Bytes)} bytes", "", $"in {laps.Count(lap => lap.Bytes > 0)} of 60 frames, goal 0");
    }
}

Directory.Delete(folder, recursive: true);

// In a process of its own, whose peak is that of the game alone.
Process.Start(Path.Combine(AppContext.BaseDirectory, "bench"), MemoryOnly).WaitForExit();

static void PrintMemory()
{
    using var race = new Race();
    var bare = Memory.PeakMegabytes;
    foreach (var (scene, round, textures, objects) in SceneRounds.Walk(race).Where(visit => visit.Round is 1 or SceneRounds.Rounds))
    {
        Print($"Textures, {scene}, round {round}", $"{textures:0} MB", "", $"objects: {objects:0} MB");
    }

    PrintPeak("Peak after the rounds");
    foreach (var (place, megabytes, roomsHeld) in RoomWalk.Walk(race))
    {
        Print($"Textures in {place}", $"{megabytes:0} MB", "", $"rooms held: {roomsHeld}, goal 1");
    }

    PrintPeak("Peak after all rooms");

    void PrintPeak(string what) => Print(what, $"{Memory.PeakMegabytes:0} MB", $"{bare:0} MB", "goal +450 MB");
}

static void PrintAverage(string what, List<Lap> laps, string goal)
{
    var (ours, bare) = (laps.Average(lap => lap.Ours), laps.Average(lap => lap.Bare));
    Print(what, $"{ours:0.00} ms", $"{bare:0.00} ms", $"{ours / bare:0.0} times{goal}");
}

static void PrintSlowest(string what, List<Lap> laps) =>
    Print(what, $"{laps.Max(lap => lap.Ours):0.00} ms", $"{laps.Max(lap => lap.Bare):0.00} ms", "goal below 16.7 ms");

static void Print(string what, string game, string bare, string remark) => Console.WriteLine($"{what,-32}{game,9}{bare,14}  {remark}".TrimEnd());
