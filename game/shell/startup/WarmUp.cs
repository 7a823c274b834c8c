using System.Text.Json;
using System.Xml.Linq;

namespace Brindlecourt;

/// <summary>
/// The first reading of each kind of record compiles code for it, which takes longer than a frame. This reads one of each on
/// another thread and throws it away; so it must touch nothing that belongs to the world.
/// </summary>
public static class WarmUp
{
    public static void Run()
    {
        // In the order in which they are needed.
        JsonSerializer.Deserialize<AssetCatalog>("{}", JsonResolver.Options);
        XDocument.Parse("<Object name=''/>", LoadOptions.SetLineInfo);
        _ = typeof(WarmUp).Assembly.GetTypes();
        Font.ReadFiles();
        new HttpRequestMessage(HttpMethod.Post, "") { Content = new StringContent("") }.Dispose();
        PuzzleStageSetting.Clone(new PuzzleStageSetting());
        _ = ApiSignature.CalcContentHash(Api.ApiRegistry[Api.ApiType.Login].path, "");
        foreach (var record in RecordsIn(typeof(ApiSchema)))
        {
            JsonSerializer.Serialize(JsonSerializer.Deserialize("{}", record, JsonResolver.Options), record, JsonResolver.Options);
        }

        new StoryBodyMasterData().LoadFromResources(MasterDataPath.GetResourcesMasterPath(MasterDataPath.GetStoryBodyMasterFileName("hall", "en")));
        foreach (var table in MasterDataAccessor.TableTypes)
        {
            var fileName = table.IsAssignableTo(typeof(ILocalizedMasterData))
                ? MasterDataPath.GetLocalizedMasterFileName(table, "en")
                : MasterDataPath.GetMasterFileName(table);
            ((IMasterDataLoader)Activator.CreateInstance(table)!).LoadFromResources(MasterDataPath.GetResourcesMasterPath(fileName));
        }
    }

    /// <summary>Static classes only hold the records of one call together.</summary>
    private static IEnumerable<Type> RecordsIn(Type holder) =>
        holder.GetNestedTypes().Where(static type => type.IsClass).SelectMany(static type => type.IsAbstract ? RecordsIn(type) : [type]);
}
