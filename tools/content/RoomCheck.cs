/*
 * Compares the rows about rooms, story conditions and character positions with the templates that
 * they name. Check reads the tables from their source files, passes over rooms without both
 * templates, and then looks at the window, pictures, furniture names and named places of each
 * remaining room. The packed templates are loaded for this, but Report points at the source file,
 * so that the mistake is shown where it can be mended.
 */
using Brindlecourt.Engine;

namespace Brindlecourt.Content;

/// <summary>The game passes over in silence what a table asks of a room and its template lacks; here it is told.</summary>
/// <param name="templates">The folder in which people write them. Their packed copies must be open.</param>
public sealed class RoomCheck(string templates, Problems problems)
{
    /// <summary>
    /// Each room's atlas needs these, whatever objects its template holds.
    /// </summary>
    private static readonly string[] BackdropPictures = [.. RoomBackdrop.SurfacePictures, "sun"];

    public void Check()
    {
        var (rooms, stories, positions) = (Read<RoomMasterInfo>(), Read<StoryConditionMasterInfo>(), Read<RoomCharacterMasterInfo>());
        // The texts lie in the folder above the templates. Their own problems go into a list that
        // is thrown away, because MasterDataStep reads the same texts and reports them.
        var texts = SourceTexts.ReadAll(Path.Combine(templates, ".."), new Problems()).Keys;
        // The filter also reports what is missing. A room that lacks a template must not go on,
        // since the checks below load both of them.
        foreach (var room in rooms.Where(HasTemplates))
        {
            CheckWindow(room);
            CheckPictures(room);
            CheckNames(room, texts);
            foreach (var story in stories.Where(story => story.RoomKey == room.RoomKey))
            {
                Expect<RoomObjectHolder>(room, RoomAssetView.ROOM_OBJECT_ROOT_NAME, story.AddObject, story.Key);
                Expect<RoomDirtyObject>(room, RoomAssetView.ROOM_DIRTY_OBJECT_ROOT_NAME, story.AddDirty, story.Key);
                // What a story removes is looked for among the dirty objects, not among the
                // furniture.
                Expect<RoomDirtyObject>(room, RoomAssetView.ROOM_DIRTY_OBJECT_ROOT_NAME, story.RemoveObject, story.Key);
            }

            foreach (var position in positions.Where(position => position.RoomKey == room.RoomKey))
            {
                foreach (var key in position.PositionKeys)
                {
                    // A place is found by character and position together, as a path of two names
                    // below the root.
                    Expect<RoomCharacterPlace>(room, RoomAssetView.ROOM_CHARACTER_OBJECT_ROOT_NAME, $"{position.CharacterKey}/{key}", position.Key);
                }
            }
        }
    }

    /// <summary>What is wrong with the table itself is told when it is packed.</summary>
    private List<TRow> Read<TRow>()
    {
        // The file is named after the row type: RoomMasterInfo is read from
        // tables/RoomMasterData.json.
        var file = Path.Combine(templates, "..", "tables", typeof(TRow).Name.Replace("Info", "Data.json", StringComparison.Ordinal));
        // A missing or unreadable table counts as one without rows, so its checks find nothing to
        // report.
        return [.. (File.Exists(file) ? TableReader.Read(file, new Problems()) : null)?.Rows.Select(row => row.Value).OfType<TRow>() ?? []];
    }

    private bool HasTemplates(RoomMasterInfo room)
    {
        var missing = new[] { room.AssetAddress, room.MansionAssetAddress }.Where(address => !Templates.Exists(address)).ToList();
        foreach (var address in missing)
        {
            problems.Add(FileOf(address), 1, $"The room '{room.RoomKey}' needs this template, as its row says.");
        }

        return missing.Count == 0;
    }

    private void CheckWindow(RoomMasterInfo room)
    {
        // The window is the object on the floor that bears the room's key as its name. Without it
        // there are no animations to look at, so the method ends after one report.
        if (Templates.Load<SceneObject>(room.MansionAssetAddress).Find(room.RoomKey)?.Get<MansionFloorRoom>() is not { } window)
        {
            Report(room.MansionAssetAddress, "MansionFloor", $"The room '{room.RoomKey}' lies on this floor, which has no window of that name.");
            return;
        }

        // A state without a length has no animation. Going through the enum means that a new state
        // is asked of each window too.
        foreach (var state in Enum.GetValues<MansionFloor.State>().Where(state => window.Animation.SecondsOf(state) is null))
        {
            Report(room.MansionAssetAddress, $"\"{room.RoomKey}\"", $"The window has no animation '{MansionFloorAnimation.AnimationNameOf(state)}'.");
        }
    }

    private void CheckPictures(RoomMasterInfo room)
    {
        var top = Templates.Load<SceneObject>(room.AssetAddress);
        // The address must equal the one in the row. With another atlas the search below would
        // report pictures missing from the wrong place, so it is left out.
        if (top.Get<RoomAssetView>()?.SpriteAtlas is not { } atlas || atlas.Address != room.AtlasAddress)
        {
            Report(room.AssetAddress, "atlas", $"The room needs <RoomAssetView atlas=\"{room.AtlasAddress}\"/>, as its row says.");
            return;
        }

        var (looks, dirts) = (new List<RoomObjectSprite>(), new List<RoomDirtyObject>());
        // Inactive objects count as well, or a picture used only by something hidden at first
        // would go unnoticed.
        top.GetAllBelow(looks, includesInactive: true);
        top.GetAllBelow(dirts, includesInactive: true);
        var names = BackdropPictures.Concat(looks.Select(look => look.SpriteName)).Concat(dirts.Select(dirt => dirt.Object.Name));
        foreach (var name in names.Where(name => atlas.GetSprite(name) is null))
        {
            // The part before the first underscore is sought in quotes: for 'sofa_2' the report
            // points at the first line with "sofa".
            Report(room.AssetAddress, $"\"{name.Split('_')[0]}\"", $"There is no picture '{atlas.Address}_{name}'.");
        }

        // These pictures stand outside the room's atlas, so they are looked up among all pictures.
        foreach (var picture in PuzzleBackdrop.PicturesOf(room.RoomKey).Where(picture => !Engine.Pictures.Has(picture)))
        {
            Report(room.AssetAddress, "RoomAssetView", $"There is no picture '{picture}', which stands behind the room's stages.");
        }
    }

    private void CheckNames(RoomMasterInfo room, IReadOnlyCollection<string> texts)
    {
        var furniture = new List<RoomObjectHolder>();
        Templates.Load<SceneObject>(room.AssetAddress).GetAllBelow(furniture, includesInactive: true);
        foreach (var piece in furniture.Where(piece => !texts.Contains(piece.NameKey)))
        {
            Report(room.AssetAddress, $"\"{piece.Object.Name}\"", $"There is no text '{piece.NameKey}', the name of this piece of furniture.");
        }
    }

    private void Expect<TPart>(RoomMasterInfo room, string root, string name, string rowKey)
        where TPart : class
    {
        // An empty name asks for nothing and passes. An object that is there but lacks the wanted
        // part is reported like a missing one.
        if (name.Length > 0 && Templates.Load<SceneObject>(room.AssetAddress).Find($"{root}/{name}")?.Get<TPart>() is null)
        {
            Report(room.AssetAddress, root, $"The row '{rowKey}' asks for '{name}', which is not among the {root}.");
        }
    }

    /// <param name="word">Its first line is the one to point at.</param>
    private void Report(string address, string word, string advice)
    {
        var file = FileOf(address);
        var index = Array.FindIndex(File.ReadAllLines(file), line => line.Contains(word, StringComparison.Ordinal));
        problems.Add(file, Math.Max(1, index + 1), advice);
    }

    private string FileOf(string address) => Path.Combine(templates, address + ".xml");
}
