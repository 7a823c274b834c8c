namespace Brindlecourt;

/// <summary>
/// Where the tables lie: the built-in ones in the content folder, downloaded ones side by side in the writable folder.
/// </summary>
public static class MasterDataPath
{
    public const string Extension = ".bytes";

    public static string GetMasterFileName(Type tableType) => tableType.Name + Extension;

    public static string GetLocalizedMasterFileName(Type tableType, string languageSuffix) =>
        $"{tableType.Name}_{languageSuffix}{Extension}";

    public static string GetStoryBodyMasterFileName(string roomKey, string languageSuffix) =>
        $"{nameof(StoryBodyMasterData)}_{roomKey}_{languageSuffix}{Extension}";

    public static string GetResourcesMasterPath(string fileName) => $"MasterData/{fileName}";

    public static string GetDownloadedPath(string fileName) => Path.Combine(PlatformUtility.GetWritablePath(), fileName);

    public static string GetDownloadedMasterDataVersionPath() => GetDownloadedPath(MasterDataVersion.VERSION_FILE_NAME);
}
