/*
 * Starts the game afresh for each visit, brings the player to the point just after a story, opens
 * home and paints into that name's column. Enter writes the progress, loads the scene and may
 * press a button; for a cover name, MeasureFurniture then compares pixels. This object is also the
 * photo lab, so Develop serves both Photo and the measuring. _world holds the world of the current
 * visit and must be set before Enter, Run or TakePixels is called.
 */
using System.Globalization;
using Brindlecourt.Engine;
using Brindlecourt.Pictures;

namespace Brindlecourt.Preview;

/// <summary>
/// Home right after a story, with every button that can stand there. It also tells how much of the furniture that leaves to be seen.
/// </summary>
internal sealed class HomeSheet(Request request) : IPhotoLab
{
    private const string HomePrefix = "home";
    private const string CoverPrefix = "cover";
    private const int Visits = 4;
    private const float FrameSeconds = 1f / 60f;
    private const float SettledSeconds = 3f;
    private const float PhotographedSeconds = 5f;

    private static readonly (int Width, int Height) Small = (562, 1000);

    /// <summary>
    /// Several names share a sheet of small columns and ignore the window; a single one takes the
    /// requested window or else the design size.
    /// </summary>
    private readonly (int Width, int Height) _size =
        request.Names.Count > 1 ? Small : request.Window ?? ((int)Screen.DesignWidth, (int)Screen.DesignHeight);

    private World _world = null!;

    public static bool IsHome(string name) => name.Split(':') is [HomePrefix or CoverPrefix, _, ..];

    public void Save()
    {
        Photo.Lab = this;
        Screen.ResizeWindow(_size.Width, _size.Height);
        using var painter = new SkiaPainter(_size.Width * request.Names.Count, _size.Height);
        foreach (var (column, words) in request.Names.Select(name => name.Split(':')).Index())
        {
            // Looks count from one in the name and from zero in the code: "home:KEY:2" gives 1,
            // and a name without a number gives 0.
            var look = words is [_, _, var number] ? int.Parse(number, CultureInfo.InvariantCulture) - 1 : 0;
            for (var visit = 0; visit < (words[0] == CoverPrefix ? Visits : 1); visit++)
            {
                // Each time the figures stand elsewhere.
                Chance.Seed(visit + 1);
                using var world = _world = Sheet.StartGame(request);
                Enter(words[1], look);
                if (words[0] == CoverPrefix)
                {
                    Console.WriteLine($"{words[1]}: {string.Join(", ", MeasureFurniture())}");
                }

                painter.SetPart(column * _size.Width, 0, _size.Width - 2f, _size.Height);
                painter.Clear(Color.Parse("#000000"));
                painter.Draw(_world.Draw());
                RunState.End();
            }
        }

        painter.Save(request.File);
    }

    Texture IPhotoLab.Develop(DrawList list, int width, int height)
    {
        using var painter = new SkiaPainter(width, height);
        painter.Draw(list);
        return new Texture(width, height, painter.GetPixels());
    }

    private void Enter(string lastStory, int look)
    {
        var (stories, progress, myRoom) =
            (MasterDataAccessor.StoryConditionMaster, UserDataAccessorManager.StoryProgressDataAccessor, UserDataAccessorManager.MyRoomDataAccessor);
        var last = stories.GetInfo(lastStory) ?? throw new ArgumentException($"There is no story '{lastStory}'.");
        SaveFileCache.SaveTogether(() =>
        {
            // TakeWhile stops before the last story, so Append puts it back: of A, B, C and D with
            // C as the last, A, B and C are finished, in that order.
            foreach (var story in stories.InfoList.TakeWhile(story => story != last).Append(last))
            {
                progress.FinishStory(story.StoryKey);
                progress.SetRoomUnlockAnimationPlayed(story.RoomKey);
                MasterDataAccessor.StoryRewardMaster.GetRewards(story.RoomKey).ToList().ForEach(progress.AddRewardFlag);
                if (stories.IsLastStory(story))
                {
                    progress.SetRoomClearAnimationPlayed(story.RoomKey);
                }

                // Only the room of the last story gets the chosen look, and a story that adds no
                // object has nothing to vary.
                if (story.RoomKey == last.RoomKey && story.AddObject.Length > 0)
                {
                    myRoom.SetRoomObjectVariation(story.RoomKey, story.AddObject, look);
                }
            }

            progress.ClearJustFinishedStory();
            myRoom.ChangeCurrentRoom(last.RoomKey);
            UserDataAccessorManager.PuzzleDataAccessor.IncreaseCurrentStageNo(40);
        });
        Scenes.Load(SceneName.MyRoom);
        Run(SettledSeconds);
        var view = World.Find<MyRoomView>()!;
        foreach (var buttons in new[] { "Sides/LeftSide/LeftButtons", "Sides/RightSide/RightButtons" }.SelectMany(path => view.Object.Find(path)!.Children))
        {
            buttons.SetActive(true);
        }

        _world.Step(FrameSeconds);
        var button = request.Deeds switch { "list" => view.StoryButton, "house" => view.MansionButton, _ => null };
        if (button is not null)
        {
            // The press and the lift lie one frame apart, so the world is stepped once with the
            // pointer down. Any other deed, or none, leaves home as it is.
            Pointer.Press(Camera.WorldToScreen(null, button.Object.Position));
            _world.Step(FrameSeconds);
            Pointer.Lift();
            Run(PhotographedSeconds);
        }
    }

    /// <summary>Compares what a piece changes on the screen now with what it changes when nothing else is there.</summary>
    private List<string> MeasureFurniture()
    {
        var view = World.Find<MyRoomView>()!;
        var room = view.LoadedRoom!;

        // The looks, for a lamp's light reaches farther than the lamp.
        var pieces = room.AllRoomObjectNames.Select(name => room.FindRoomObject(name)!.CurrentRoomObject!.Object).Where(piece => piece.IsActive).ToList();
        // These counts must be taken while everything is still in place. ConvertAll runs at once,
        // whereas a lazy Select would count only after the pieces below have been hidden.
        var seen = pieces.ConvertAll(CountPixels);
        room.RemoveAllCharacters();
        view.Object.SetActive(false);
        pieces.ForEach(piece => piece.SetActive(false));
        // Each piece is now switched on alone: 300 pixels seen before against 400 now make 75 %.
        // Max prevents a division by zero for a piece that changes no pixel.
        return [.. pieces.Select((piece, i) => $"{piece.Parent!.Name} {100 * seen[i] / Math.Max(1, CountPixels(piece))} %")];
    }

    /// <summary>
    /// Draws the scene with the piece and without it, counts the pixels that differ, and leaves the
    /// piece switched as it was found.
    /// </summary>
    private int CountPixels(SceneObject piece)
    {
        var wasActive = piece.IsActiveItself;
        piece.SetActive(true);
        var with = TakePixels();
        piece.SetActive(false);
        var without = TakePixels();
        piece.SetActive(wasActive);
        // Four bytes make a pixel, which counts when its channels differ by more than 40 in sum:
        // three channels off by 15 count, three off by 10 do not.
        return with.Zip(without).Chunk(4).Count(pixel => pixel.Sum(channel => Math.Abs(channel.First - channel.Second)) > 40);
    }

    private byte[] TakePixels()
    {
        // A step of zero seconds comes before each drawing, so no time passes between the two
        // pictures that CountPixels compares.
        _world.Step(0f);
        return ((IPhotoLab)this).Develop(_world.Draw(), _size.Width, _size.Height).Pixels;
    }

    private void Run(float seconds)
    {
        // Three seconds come to about 180 steps; a remainder shorter than a frame still costs a
        // whole one.
        for (; seconds > 0f; seconds -= FrameSeconds)
        {
            _world.Step(FrameSeconds);
        }
    }
}
