using Brindlecourt.Content;

namespace Brindlecourt.Tests;

public sealed class RoomCheckTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("rooms");

    public void Dispose() => _folder.Delete(recursive: true);

    [Theory]
    [InlineData("hall", "\"add_object\": \"rug\", \"remove_object\": \"crates\"", "position2", null)]
    [InlineData("hall", "\"add_object\": \"piano\"", "position1", "hall.xml(2): error CONTENT: The row 's' asks for 'piano'")]
    [InlineData("hall", "\"add_dirty\": \"rug\"", "position1", "hall.xml(3): error CONTENT: The row 's' asks for 'rug'")]
    [InlineData("hall", "\"add_object\": \"rug\"", "position3", "hall.xml(4): error CONTENT: The row 'p' asks for 'Tamblin/position3'")]
    [InlineData("attic", "\"add_object\": \"rug\"", "position1", "ground.xml(1): error CONTENT: The room 'attic' lies on this floor")]
    [InlineData("cellar", "\"add_object\": \"rug\"", "position1", "hall.xml(1): error CONTENT: There is no picture 'place/cellar_far'")]
    [InlineData("hall", "\"add_object\": \"rug\"", "position1", "foyer.xml(1): error CONTENT: The room 'hall' needs this template", "foyer")]
    [InlineData("hall", "\"add_object\": \"rug\"", "position1", "hall.xml(1): error CONTENT: There is no text 'RoomObject_hall_bench'", "hall", "bench")]
    public void What_a_room_needs_must_be_there(
        string room, string change, string place, string? problem, string template = "hall", string? nameless = null)
    {
        Resources.Folder = null;
        GameContent.Open();
        Write("templates/Prefab/Room/hall.xml", "Only for the numbers of the lines:\nRoomObjects\nRoomDirties\nCharacterPlaces");
        Write("templates/Mansion/Prefab/ground.xml", "");
        Write("texts/furniture.tsv", "key\tja\ten\n" + string.Concat(KeysInTheHall(nameless).Select(key => $"{key}\t物\tthing\n")));
        Write("tables/RoomMasterData.json", $$"""
            [{"room_key": "{{room}}", "prefab_name": "{{template}}", "atlas_address": "room/hall", "mansion_asset_address": "ground"}]
            """);
        Write("tables/StoryConditionMasterData.json", $$"""[{"story_key": "s", "room_key": "{{room}}", {{change}}}]""");
        Write("tables/RoomCharacterMasterData.json", $$"""[{"id": "p", "room_key": "{{room}}", "character_key": "Tamblin", "position_keys": ["{{place}}"]}]""");
        var problems = new Problems();

        new RoomCheck(Path.Combine(_folder.FullName, "templates"), problems).Check();

        Assert.Equal(problem is null, problems.Count == 0);
        Assert.Equal(problem is null ? 0 : 1, problems.Lines.Count(line => line.Contains(problem!, StringComparison.Ordinal)));
    }

    private static IEnumerable<string> KeysInTheHall(string? nameless)
    {
        var furniture = new List<RoomObjectHolder>();
        Templates.Load<SceneObject>("Prefab/Room/hall").GetAllBelow(furniture, includesInactive: true);
        return furniture.Where(piece => piece.Object.Name != nameless).Select(piece => piece.NameKey);
    }

    private void Write(string path, string text)
    {
        var file = Path.Combine(_folder.FullName, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
