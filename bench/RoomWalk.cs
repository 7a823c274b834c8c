/*
 * Leads the player from the home through the mansion into one room after another and yields a
 * measurement at each stop. Frames are shown through the given Race, so textures are loaded as in
 * real drawing. The walk is lazy: it advances only while the caller enumerates, and the home is
 * disposed when that ends.
 */
using System.Numerics;
using Brindlecourt.Engine;

namespace Brindlecourt.Bench;

/// <summary>A player who has finished the house walks out to the mansion and into every room, to show what stays in memory.</summary>
internal static class RoomWalk
{
    private const int FramesToRest = 15;

    public static IEnumerable<(string Place, double Megabytes, int RoomsHeld)> Walk(Race race)
    {
        using var home = GameScene.Show(SceneName.MyRoom, lastStory: "belltower07");
        var rooms = MasterDataAccessor.RoomMaster.InfoList;
        foreach (var room in rooms)
        {
            Tap(Camera.WorldToScreen(null, World.Find<MyRoomView>()!.MansionButton.Object.Position));
            RestWhen(() => World.Find<MansionView>() is { EnableClick: true });
            // The mansion is measured on the first visit only; the rooms follow one by one.
            if (room == rooms[0])
            {
                yield return Measure("the mansion");
            }

            Camera.Main!.Object.Position = World.Find<MansionView>()!.GetRoomPositionInMansion(room.RoomKey);
            Tap(new Vector2(Screen.Width, Screen.Height) / 2f);
            RestWhen(() => World.Find<MansionView>() is null);
            yield return Measure(room.RoomKey);
        }

        void RestWhen(Func<bool> hasArrived)
        {
            // Rest means 15 frames in a row with the goal reached and no capture busy. One frame
            // that fails, even after 14 good ones, sets the count back to 0.
            for (var frames = 0; frames < FramesToRest; frames = hasArrived() && !World.Find<RoomCapture>()!.IsBusy ? frames + 1 : 0)
            {
                race.ShowFrame(Time.LongestFrame);
            }
        }

        (string, double, int) Measure(string place) => (
            place,
            Memory.TextureMegabytes,
            rooms.Count(room => new SpriteAtlas(room.AtlasAddress).Pages.Any(TextureMemory.InUse.Contains)));
    }

    private static void Tap(Vector2 pixel)
    {
        Pointer.Press(pixel);
        Pointer.Lift();
    }
}
