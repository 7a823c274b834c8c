using Brindlecourt.Engine;
using Brindlecourt.Pictures;

namespace Brindlecourt.Preview;

/// <summary>A row of pictures for each room: as it is restored, or while one story changes it.</summary>
internal sealed class RoomSheet(Request request)
{
    private const string Prefix = "room:";
    private const int Looks = 3;
    private const int Width = 400;
    private const int Height = 711;
    private const float FrameSeconds = 1f / 60f;

    private static readonly float[] Moments = [0.15f, 0.4f, 0.62f, 0.82f, 1.1f];

    public static bool IsRoom(string name) => name.StartsWith(Prefix, StringComparison.Ordinal);

    public void Save()
    {
        Screen.Resize(Width, Height);
        using var painter = new SkiaPainter(Width * Moments.Length, Height * request.Names.Count);
        using var world = Sheet.StartGame(request);
        Scenes.Define(Prefix, static () => { });
        foreach (var (row, words) in request.Names.Select(name => name.Split(':')).Index())
        {
            var room = MasterDataAccessor.RoomMaster.GetInfo(words[1]) ?? throw new ArgumentException($"There is no room '{words[1]}'.");
            for (var column = 0; column < Moments.Length; column++)
            {
                Scenes.Load(Prefix);
                world.Step(0f);
                var view = RoomLoader.InstantiateRoom(room, null, Templates.Load<SceneObject>(room.AssetAddress));
                var seconds = words is [_, _, var story] ? PlayStory(view, room, story, column) : ShowState(view, room, column);
                for (; seconds > 0f; seconds -= FrameSeconds)
                {
                    world.Step(FrameSeconds);
                }

                painter.SetPart(column * Width, row * Height, Width - 2f, Height - 2f);
                painter.Draw(world.Draw());
            }
        }

        painter.Save(request.File);
    }

    private static List<string> StoriesOf(RoomMasterInfo room) =>
        [.. MasterDataAccessor.StoryConditionMaster.GetConditions(room.RoomKey).Select(story => story.StoryKey)];

    private static float PlayStory(RoomAssetView view, RoomMasterInfo room, string storyKey, int column)
    {
        RoomLoader.Dress(view, room, StoriesOf(room).TakeWhile(key => key != storyKey).Contains);
        var story = MasterDataAccessor.StoryConditionMaster.GetInfo(storyKey) ?? throw new ArgumentException($"There is no story '{storyKey}'.");
        view.RemoveDirtyObject(story.RemoveObject);
        view.AddDirtyObject(story.AddDirty);
        view.PlaceRoomObject(story.AddObject);
        return Moments[column];
    }

    /// <summary>The figures take their places in turn, and speak in the last picture.</summary>
    private float ShowState(RoomAssetView view, RoomMasterInfo room, int column)
    {
        var stories = StoriesOf(room);
        var look = column - (Moments.Length - Looks);
        RoomLoader.Dress(view, room, stories.Take(look >= 0 ? stories.Count : 1 + (column * stories.Count / 2)).Contains);
        foreach (var name in view.AllRoomObjectNames)
        {
            view.ChangeRoomObjectVariation(name, look);
        }

        foreach (var key in column > 0 ? room.Characters : [])
        {
            if (MasterDataAccessor.RoomCharacterMasterData.GetPositions(key, room.RoomKey).LastOrDefault() is { } position)
            {
                var template = Templates.Load<SceneObject>(MasterDataAccessor.CharacterMaster.GetInfo(key)!.RoomAssetAddress);
                var character = view.PlaceCharacter(template, position.PositionKeys[column % position.PositionKeys.Count], default);
                if (look == Looks - 1)
                {
                    character?.ShowPopup(position.Texts[0]);
                }
            }
        }

        return request.Seconds;
    }
}
