/*
 * Keeps the downloaded catalogue and, beside it, a .meta file that holds only its name.
 * ShouldDownloadCatalog compares that name with the one it is given, SaveCatalog writes both
 * files, and DeleteCatalog removes them. Nothing here downloads or parses the catalogue.
 */
using System.Globalization;
using System.Text;

namespace Brindlecourt;

/// <summary>The downloaded asset catalogue with the file that remembers its name.</summary>
public static partial class AssetDownloadManager
{
    private const int Kilobyte = 1024;
    private const int Megabyte = Kilobyte * Kilobyte;

    public static string CatalogPath => Path.Combine(PlatformUtility.GetWritablePath(), "AssetCatalog.json");

    public static string CatalogMetaPath => Path.ChangeExtension(CatalogPath, ".meta");

    public static string DownloadedCatalogPath => CatalogPath;

    /// <summary>
    /// A null or empty name gives false, and a missing .meta file gives true. A disk error also
    /// gives false, so no download is asked for.
    /// </summary>
    public static bool ShouldDownloadCatalog(string? remoteCatalogName)
    {
        try
        {
            return !string.IsNullOrEmpty(remoteCatalogName)
                && (!Disk.Current.Exists(CatalogMetaPath) || Encoding.UTF8.GetString(Disk.Current.Read(CatalogMetaPath)) != remoteCatalogName);
        }
        catch (Exception exception) when (FileUtility.IsDiskError(exception))
        {
            return false;
        }
    }

    /// <summary>The name is written last, so it never announces a catalogue that is not there.</summary>
    public static bool SaveCatalog(string catalogName, byte[] catalogData) =>
        FileUtility.WriteAllBytes(CatalogPath, catalogData) == FileSaveResult.Success
        && FileUtility.WriteAllTexts(CatalogMetaPath, catalogName) == FileSaveResult.Success;

    public static void DeleteCatalog()
    {
        // The name goes first: a catalogue left without it is downloaded again.
        FileUtility.DeleteFile(CatalogMetaPath);
        FileUtility.DeleteFile(CatalogPath);
    }

    /// <summary>
    /// Whole kilobytes are cut off, not rounded, and never fall below 1: 500 bytes give 1, 1048575
    /// give 1023, and 1572864 give 1.50 in megabytes.
    /// </summary>
    public static string GetDownloadSizeText(long bytes) => bytes >= Megabyte
        ? ((float)bytes / Megabyte).ToString("f2", CultureInfo.InvariantCulture) + StringMasterData.Get("UI_DOWNLOAD_SIZE_M")
        : Math.Max(1, bytes / Kilobyte).ToString(CultureInfo.InvariantCulture) + StringMasterData.Get("UI_DOWNLOAD_SIZE_K");
}
