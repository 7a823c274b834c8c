namespace Brindlecourt;

/// <summary>
/// Where the downloaded catalogue and archives lie. Their names come from outside: one that is no plain file name of its kind
/// names nothing to download, to save or to read.
/// </summary>
public static class PuzzleStageDownloadManager
{
    public const string CATALOG_EXTENSION = "psc";
    public const string ARCHIVE_EXTENSION = "psa";

    /// <exception cref="ArgumentException">It is no name of a catalogue.</exception>
    public static string GetDownloadCatalogPath(string puzzleCatalogName) => GetPath(puzzleCatalogName, CATALOG_EXTENSION);

    /// <exception cref="ArgumentException">It is no name of an archive.</exception>
    public static string GetDownloadArchivePath(string puzzleArchiveFileName) =>
        GetPath(puzzleArchiveFileName, ARCHIVE_EXTENSION);

    /// <summary>Empty when no archive holds the stage.</summary>
    public static string GetCurrentStageArchiveName() =>
        PuzzleStageSettingCache.Catalog.GetArchiveName(PuzzleStageSettingUtility.CurrentStageName());

    public static bool IsCatalogDownloaded(string puzzleCatalogName) => IsDownloaded(puzzleCatalogName, CATALOG_EXTENSION);

    public static bool ShouldDownloadCatalog(string puzzleCatalogName) => IsMissing(puzzleCatalogName, CATALOG_EXTENSION);

    public static bool IsArchiveDownloaded(string puzzleArchiveName) => IsDownloaded(puzzleArchiveName, ARCHIVE_EXTENSION);

    public static bool ShouldDownloadArchive(string puzzleArchiveName) => IsMissing(puzzleArchiveName, ARCHIVE_EXTENSION);

    public static List<string> GetPuzzleArchivesToDownload(PuzzleStageSettingCatalog catalog) =>
        [.. catalog.Archives.Select(archive => archive.ArchiveFileName).Where(ShouldDownloadArchive)];

    public static bool SaveCatalog(string puzzleCatalogName, byte[] bytes) => Save(puzzleCatalogName, CATALOG_EXTENSION, bytes);

    public static bool SaveArchive(string puzzleArchiveName, byte[] bytes) => Save(puzzleArchiveName, ARCHIVE_EXTENSION, bytes);

    private static bool IsDownloaded(string name, string extension) =>
        IsPlainName(name, extension) && Disk.Current.Exists(GetPath(name, extension));

    private static bool IsMissing(string name, string extension) =>
        IsPlainName(name, extension) && !Disk.Current.Exists(GetPath(name, extension));

    private static bool Save(string name, string extension, byte[] bytes) =>
        IsPlainName(name, extension) && FileUtility.WriteAllBytes(GetPath(name, extension), bytes) == FileSaveResult.Success;

    private static string GetPath(string name, string extension) => IsPlainName(name, extension)
        ? Path.Combine(PlatformUtility.GetWritablePath(), name)
        : throw new ArgumentException($"'{name}' is no plain file name that ends in \".{extension}\".", nameof(name));

    private static bool IsPlainName(string name, string extension) =>
        name.EndsWith("." + extension, StringComparison.Ordinal) && name.AsSpan().IndexOfAny(@"/\:") < 0;
}
