/*
 * Builds the mansion floor by floor, puts the windows into the state named by the second word and
 * sets up a camera that grows with the number of floors. The floors come from the addresses of the
 * rooms, and a third word limits how many are made.
 */
using Brindlecourt.Engine;

namespace Brindlecourt.Preview;

/// <summary>The mansion with all its windows in one state: "mansion:Open", or "mansion:Cleared:2" for the two lowest floors alone.</summary>
internal static class DebugStoryMansion
{
    public const string Prefix = "mansion:";

    private const float FloorSize = 2.5f;

    public static void Show(string[] words)
    {
        // Rooms on the same floor share an address, so Distinct keeps each floor once.
        var addresses = MasterDataAccessor.RoomMaster.InfoList.Select(room => room.MansionAssetAddress).Distinct().ToList();
        var count = words is [_, _, var floors] ? int.Parse(floors, System.Globalization.CultureInfo.InvariantCulture) : addresses.Count;
        var grounds = Templates.Make("Prefab/Mansion/Grounds");
        foreach (var address in addresses.Take(count))
        {
            var floor = Templates.Make<MansionFloor>(address, grounds.Find("RoomRoot"));
            floor.Initialize();
            grounds.Find("HiddenRoom")!.Position = floor.HiddenRoomPosition;
            foreach (var window in floor.AllRooms)
            {
                window.CapturedImage.SetDummyCapture(Engine.Pictures.Get("mansion/placeholder"));
                floor.UpdateState(window.RoomKey, Enum.Parse<MansionFloor.State>(words[1], ignoreCase: true));
            }
        }

        var camera = new SceneObject("Camera").AddComponent<Camera>();
        // The lower edge stays at -5.5 for any count: two floors give a half height of 9 and a
        // centre at 3.5.
        camera.HalfHeight = 4f + (count * FloorSize);
        camera.Object.Position = new(0f, camera.HalfHeight - 5.5f);
    }
}
