using ICSharpCode.SharpZipLib.Checksum;

namespace Brindlecourt;

/// <summary>What the catalogue says of one bundle: a zip of a small content folder.</summary>
/// <param name="Location">Its address, which may begin with <see cref="AssetCatalog.RemoteUrl"/>.</param>
/// <param name="Hash">128 bits in hex, which tell one version from another.</param>
/// <param name="Timeout">In seconds; 0 for none.</param>
/// <param name="RetryCount">How often it is asked for in all.</param>
public sealed record AssetBundleOption(string BundleName, string Location, string Hash, uint Crc, long BundleSize, int Timeout, int RetryCount)
{
    internal string Url => Location.Replace(AssetCatalog.RemoteUrl, UrlManager.AssetBaseUrl.TrimEnd('/'), StringComparison.Ordinal);

    internal string FolderName => $"{BundleName}-{Hash}";

    public static uint CalcCrc(byte[] bytes)
    {
        var crc = new Crc32();
        crc.Update(bytes);
        return (uint)crc.Value;
    }
}
