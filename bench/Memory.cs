/*
 * Drives a whole game session through its scenes and rooms and reports the peak memory of the
 * process. MeasureBareWindow runs in another process and supplies the figure that Measure
 * subtracts from its own peaks. Measure is an iterator, so each row is taken at the point of the
 * journey where it is yielded. Enter and Holdings also serve the long play of Evening.
 */
using System.Diagnostics;
using System.Numerics;
using Brindlecourt.Engine;

namespace Brindlecourt.Bench;

/// <summary>
/// A player who has finished the house goes from the home to a stage and to the title, again and again, and then through all
/// rooms. Without a graphics card the textures are part of the process.
/// </summary>
internal static class Memory
{
    private const int Rounds = 10;
    private const int FewRooms = 3;
    private const double GoalMegabytes = 450;

    /// <summary>
    /// The system's high-water mark, which does not fall when memory is released. The process is
    /// fetched anew each time, because a Process object keeps the figures it has read.
    /// </summary>
    private static double Peak => Process.GetCurrentProcess().PeakWorkingSet64 / 1e6;

    public static IEnumerable<Result> MeasureBareWindow()
    {
        using var window = new BareWindow();
        window.RunOneFrame();
        // Program takes the number in front of the space and hands it to Measure, so the value has
        // to keep this form.
        yield return new Result("Memory, peak of the bare window", $"{Peak:0} MB");
    }

    public static IEnumerable<Result> Measure(double bareMegabytes)
    {
        using var game = new Session(Tour.UsualDay, window: ((int)Screen.DesignWidth, (int)Screen.DesignHeight));
        Session.SkipTo(MasterDataAccessor.StoryConditionMaster.InfoList[^1].StoryKey);
        game.Do("wait TapToStart", "wait 1");
        yield return Note("at the title");

        // All rooms are downloaded on the way.
        game.Do("tap TapToStart", "wait PuzzleButton", "dismiss all");
        game.RunUntil(static () => !World.Find<RoomCapture>()!.IsBusy);
        yield return Note("at home");

        for (var round = 1; round <= Rounds; round++)
        {
            foreach (var scene in new[] { SceneName.Puzzle, SceneName.Title, SceneName.MyRoom })
            {
                SceneNavigator.Instance.Change(scene);
                game.Do("wait 1.5");
                Trace(game, $"round {round}, {scene}");
            }
        }

        game.Do("dismiss all");
        yield return Judge($"after {Rounds} rounds");

        // The peak after the third room is the mark for all later ones. As a peak cannot fall, the
        // goal of "no higher" means that the remaining rooms add nothing. Rounding forgives less
        // than half a megabyte: 0.4 counts as 0, 0.6 as 1.
        var afterFew = 0.0;
        foreach (var (index, room) in MasterDataAccessor.RoomMaster.InfoList.Index())
        {
            Enter(game, room.RoomKey);
            if (index + 1 == FewRooms)
            {
                afterFew = Peak;
                yield return Judge($"after {FewRooms} rooms");
            }
        }

        var growth = Math.Round(Peak - afterFew);
        yield return Judge("after all rooms");
        yield return new Result($"Memory, from {FewRooms} rooms to all", $"{growth:+0} MB", "no higher", growth <= 0);

        Result Note(string when) => new($"Memory, peak {when}", $"{Peak - bareMegabytes:+0} MB", Remark: Holdings(game));

        Result Judge(string when) => Note(when) with { Goal = $"at most +{GoalMegabytes} MB", IsMet = Peak - bareMegabytes <= GoalMegabytes };
    }

    /// <summary>
    /// Has to start where the mansion button can be tapped. The camera is moved onto the room
    /// first, so that a press in the middle of the screen hits it. The room counts as entered once
    /// the mansion is gone and the player's data names the room.
    /// </summary>
    public static void Enter(Session game, string roomKey)
    {
        game.Do("tap MansionButton");
        game.RunUntil(static () => World.Find<MansionView>() is { EnableClick: true } && !World.Find<RoomCapture>()!.IsBusy);
        Camera.Main!.Object.Position = World.Find<MansionView>()!.GetRoomPositionInMansion(roomKey);
        game.Do("wait 0.5");
        Trace(game, "the mansion");
        Pointer.Press(new Vector2(Screen.Width, Screen.Height) / 2f);
        Pointer.Lift();
        game.RunUntil(() => World.Find<MansionView>() is null && UserDataAccessorManager.MyRoomDataAccessor.CurrentRoom == roomKey);
        game.Do("wait 1");
        Trace(game, roomKey);
    }

    private static void Trace(Session game, string place) => Details.Write($"{place}: peak {Peak:0} MB, {Holdings(game)}");

    /// <summary>
    /// The objects' figure dates from the last garbage collection, while the working set is read
    /// now.
    /// </summary>
    public static string Holdings(Session game) =>
        $"now {Environment.WorkingSet / 1e6:0} MB: textures {game.TextureBytes / 1e6:0}, objects {GC.GetGCMemoryInfo().TotalCommittedBytes / 1e6:0}";
}
