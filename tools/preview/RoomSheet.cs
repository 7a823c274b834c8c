/*
 * Draws rooms into one picture file, as cells of a grid that a single painter fills one after
 * another. Save chooses the layout, and for each cell Show loads an empty scene, builds the room
 * in it and hands over to PlayStory or ShowState. Those two dress the room for the wanted column
 * and return how many seconds it must still run before it is drawn. Names are split at colons into
 * the kind, the room key and, if wanted, a picture number or a story key.
 */
using Brindlecourt.Engine;
using Brindlecourt.Pictures;

namespace Brindlecourt.Preview;

/// <summary>A row of pictures for each room: as it is restored, or while one story changes it. Or large ones of single moments.</summary>
internal sealed class RoomSheet(Request request)
{
    private const string Prefix = "room";
    private const string BarePrefix = "bare";
    private const int Looks = 3;
    private const float FrameSeconds = 1f / 60f;

    private static readonly float[] Moments = [0.15f, 0.4f, 0.62f, 0.82f, 1.1f];

    public static bool IsRoom(string name) => name.Split(':') is [Prefix or BarePrefix, _, ..];

    public void Save()
    {
        // Only when each name ends in a picture number are the pictures large, with one column per
        // name in a single row. Otherwise each name gets a row of five, and a numbered name among
        // them repeats its one picture along its row.
        var isLarge = request.Names.All(name => PictureOf(name) is not null);
        var (width, height) = isLarge ? (562, 1000) : (400, 711);
        var (columns, rows) = isLarge ? (request.Names.Count, 1) : (Moments.Length, request.Names.Count);
        Screen.Resize(width, height);
        using var painter = new SkiaPainter(width * columns, height * rows);
        using var world = Sheet.StartGame(request);
        Scenes.Define(Prefix, static () => { });
        for (var i = 0; i < columns * rows; i++)
        {
            var name = request.Names[isLarge ? i : i / columns];
            Show(name, PictureOf(name) ?? i % columns, world);
            // Two pixels stay free at the right and at the bottom of each cell, which keeps
            // neighbours apart.
            painter.SetPart(i % columns * width, i / columns * height, width - 2f, height - 2f);
            painter.Draw(world.Draw());
        }

        painter.Save(request.File);
    }

    /// <summary>The one that is asked for, if it is one.</summary>
    private static int? PictureOf(string name) =>
        name.Split(':') is [_, _, var word] && int.TryParse(word, out var number) ? Math.Clamp(number, 1, Moments.Length) - 1 : null;

    private static List<string> StoriesOf(RoomMasterInfo room) =>
        [.. MasterDataAccessor.StoryConditionMaster.GetConditions(room.RoomKey).Select(story => story.StoryKey)];

    private void Show(string name, int picture, World world)
    {
        var words = name.Split(':');
        var room = MasterDataAccessor.RoomMaster.GetInfo(words[1]) ?? throw new ArgumentException($"There is no room '{words[1]}'.");
        Scenes.Load(Prefix);
        world.Step(0f);
        var view = RoomLoader.InstantiateRoom(room, null, Templates.Load<SceneObject>(room.AssetAddress));
        // A third word that is no number is taken as a story key. With a number, or without a
        // third word, the room is shown in a settled state.
        var seconds = words is [_, _, var story] && PictureOf(name) is null
            ? PlayStory(view, room, story, picture)
            : ShowState(view, room, picture, hasFigures: words[0] != BarePrefix);
        for (; seconds > 0f; seconds -= FrameSeconds)
        {
            world.Step(FrameSeconds);
        }
    }

    private static float PlayStory(RoomAssetView view, RoomMasterInfo room, string storyKey, int column)
    {
        // The stories before this one in the room's list count as finished and the story itself
        // does not, so its changes below happen in front of the viewer.
        RoomLoader.Dress(view, room, StoriesOf(room).TakeWhile(key => key != storyKey).Contains);
        var story = MasterDataAccessor.StoryConditionMaster.GetInfo(storyKey) ?? throw new ArgumentException($"There is no story '{storyKey}'.");
        view.RemoveDirtyObject(story.RemoveObject);
        view.AddDirtyObject(story.AddDirty);
        view.PlaceRoomObject(story.AddObject);
        return Moments[column];
    }

    /// <summary>The figures take their places in turn, and speak in the last picture.</summary>
    private float ShowState(RoomAssetView view, RoomMasterInfo room, int column, bool hasFigures)
    {
        var stories = StoriesOf(room);
        var look = column - (Moments.Length - Looks);
        // Columns 0 to 4 give looks -2 to 2. Below zero only some stories are done: of ten, one in
        // column 0 and 1 + 1 * 10 / 2 = 6 in column 1. From column 2 on all of them are.
        RoomLoader.Dress(view, room, stories.Take(look >= 0 ? stories.Count : 1 + (column * stories.Count / 2)).Contains);
        foreach (var name in view.AllRoomObjectNames)
        {
            view.ChangeRoomObjectVariation(name, look);
        }

        foreach (var key in hasFigures && column > 0 ? room.Characters : [])
        {
            if (MasterDataAccessor.RoomCharacterMasterData.GetPositions(key, room.RoomKey).LastOrDefault() is { } position)
            {
                var template = Templates.Load<SceneObject>(MasterDataAccessor.CharacterMaster.GetInfo(key)!.RoomAssetAddress);
                // The remainder keeps the index inside the list: with three places, columns 1 to 4
                // use places 1, 2, 0 and 1.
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
