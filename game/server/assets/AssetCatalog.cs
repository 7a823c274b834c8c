using System.Text.Json;
using System.Text.RegularExpressions;

namespace Brindlecourt;

/// <summary>Every address of the content with the bundles that it needs, and how each bundle is fetched.</summary>
public sealed partial class AssetCatalog
{
    /// <summary>The copy that serves until a login names the current one.</summary>
    public const string BuiltInPath = ServedFiles.Folder + "/catalog.json";

    /// <summary>Stands for the asset server in the addresses of bundles.</summary>
    public const string RemoteUrl = "{RemoteUrl}";

    /// <summary>The one in use. Nothing has to be started for it.</summary>
    public static AssetCatalog Current =>
        RunState.Of<RunValues>().Current ??= Resources.Exists(BuiltInPath) ? Parse(Resources.ReadBytes(BuiltInPath)) : new AssetCatalog();

    public List<AssetBundleOption> Bundles { get; init; } = [];

    /// <summary>The names of the bundles; none for what is built in.</summary>
    public Dictionary<string, string[]> Addresses { get; init; } = [];

    /// <summary>Takes a downloaded catalogue. What is loaded already stays as it is, and so does the catalogue when this fails.</summary>
    public static bool Load(string path)
    {
        try
        {
            RunState.Of<RunValues>().Current = Parse(Disk.Current.Read(path));
            return true;
        }
        catch (Exception exception) when (FileUtility.IsDiskError(exception) || exception is JsonException)
        {
            CloudServicesManager.AddLog($"LoadAssetCatalogError: {exception.Message}");
            return false;
        }
    }

    public IEnumerable<AssetBundleOption> GetBundles(string address) =>
        Addresses.GetValueOrDefault(address) is { Length: > 0 } names ? Bundles.Where(bundle => names.Contains(bundle.BundleName)) : [];

    private static AssetCatalog Parse(byte[] json)
    {
        // Name and hash become a folder's name, and must not lead anywhere else.
        return JsonSerializer.Deserialize<AssetCatalog>(json, JsonResolver.Options) is { Bundles: not null, Addresses.Count: > 0 } catalog
            && catalog.Bundles.TrueForAll(static bundle => bundle is { Location: not null } && PlainName().IsMatch(bundle.FolderName))
                ? catalog
                : throw new JsonException("This is no catalogue of assets.");
    }

    [GeneratedRegex(@"\A\w+-[0-9a-f]{32}\z")]
    private static partial Regex PlainName();

    private sealed class RunValues
    {
        public AssetCatalog? Current { get; set; }
    }
}
