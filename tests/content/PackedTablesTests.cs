namespace Brindlecourt.Tests;

public class PackedTablesTests
{
    [Fact]
    public void Every_table_of_the_game_is_packed_in_all_languages()
    {
        // Stories have a table for each room, and not every room is written.
        var types = typeof(MasterDataAccessor).Assembly.GetTypes()
            .Where(type => type.IsAssignableTo(typeof(IMasterDataLoader)) && !type.IsAbstract && type != typeof(StoryBodyMasterData));
        foreach (var type in types)
        {
            var files = !type.IsAssignableTo(typeof(ILocalizedMasterData)) ? [MasterDataPath.GetMasterFileName(type)]
                : new[] { "ja", "en" }.Select(language => MasterDataPath.GetLocalizedMasterFileName(type, language));
            Assert.All(files, file => Assert.True(
                ((IMasterDataLoader)Activator.CreateInstance(type)!).LoadFromResources(MasterDataPath.GetResourcesMasterPath(file)), file));
        }
    }
}
