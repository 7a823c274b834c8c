/*
 * Fills the folder that the game server hands out, mostly from what already lies packed beside it.
 * Pack copies its own source files, then adds the font licence, the events as JSON, the tables as
 * one zip, the bundles and the stages. The methods that write tables, bundles and stages return
 * the version or catalogue name they used, and the versions file is written from these at the end.
 * Files written here go through Write, which makes the folders they need.
 */
using System.Reflection;
using System.Security.Cryptography;
using System.Text.Json;
using ICSharpCode.SharpZipLib.Zip;

namespace Brindlecourt.Content;

/// <summary>The last step: gathers from what the others have packed all that the game server hands out.</summary>
public sealed class ServerStep : PackStep
{
    private const string FontLicence = "mplus-rounded-1c-licence.txt";

    public override string Folder => ServedFiles.Folder;

    protected override IEnumerable<string> OtherFolders => ["tables", "texts", "stories", "stages", "pictures", "sound", "templates", "fonts"];

    protected override IEnumerable<Assembly> Code => [GetType().Assembly, typeof(MasterDataAccessor).Assembly];

    protected override void Pack(string source, string output, Problems problems)
    {
        // Stands before the delete, so after a problem this method leaves the output as it found
        // it.
        if (problems.Count > 0)
        {
            return;
        }

        // Archive and catalogue names change with version and content, so without this old ones
        // would pile up. The folder has to exist, or this throws; Write makes it anew.
        Directory.Delete(output, recursive: true);
        // The parent of the output, where the packed folders lie. A separator at the end of the
        // output path would give the output itself.
        var packed = Path.GetDirectoryName(output)!;
        foreach (var file in Directory.GetFiles(source, "*", SearchOption.AllDirectories))
        {
            Write(output, Path.GetRelativePath(source, file), File.ReadAllBytes(file));
        }

        // The page on rights links to it.
        Write(output, ServedFiles.PagesRoot + FontLicence, File.ReadAllBytes(Path.Combine(packed, "fonts", FontLicence)));
        WriteJson(output, ServedFiles.EventsFile, ListEvents(packed));
        // The values are worked out before the file is written, so if one of them throws, there is
        // no versions file that names missing things.
        WriteJson(output, ServedFiles.VersionsFile, new ApiSchema.FetchUpdate.Response
        {
            master_data_version = WriteTables(packed, output),
            resource_catalog = new BundlePacker(Path.GetDirectoryName(source)!, packed, problems).Pack(ReadRooms(packed), output),
            puzzle_catalog = WriteStages(packed, output),
        });
    }

    /// <summary>
    /// Extra rankings get a goal count of 0.
    /// </summary>
    private static EventCalendar ListEvents(string packed) => new(
        ReadTable<RankingEventMasterInfo>(packed, MasterDataPath.GetMasterFileName(typeof(RankingEventMasterData)))
            .ConvertAll(static row => new RankedEvent(row.EventId, row.StartedAt, row.FinishedAt, $"{row.GoalType}", row.GoalCount)),
        ReadTable<ExtraRankingMasterInfo>(packed, MasterDataPath.GetMasterFileName(typeof(ExtraRankingMasterData)))
            .ConvertAll(static row => new RankedEvent(row.EventId, row.StartedAt, row.FinishedAt, $"{row.GoalType}", GoalCount: 0)));

    private static List<RoomMasterInfo> ReadRooms(string packed) =>
        ReadTable<RoomMasterInfo>(packed, MasterDataPath.GetLocalizedMasterFileName(typeof(RoomMasterData), "en"));

    private static List<T> ReadTable<T>(string packed, string file) =>
        LocalDataSerializer.LoadEncryptedJson<List<T>>(File.ReadAllBytes(Path.Combine(packed, MasterDataPath.GetResourcesMasterPath(file))))!;

    /// <returns>Their version.</returns>
    private static int WriteTables(string packed, string output)
    {
        // An empty file name leaves just the folder of the tables.
        var folder = Path.Combine(packed, MasterDataPath.GetResourcesMasterPath(""));
        var version = int.Parse(File.ReadAllText(Path.Combine(folder, MasterDataVersion.VERSION_FILE_NAME)));
        using var bytes = new MemoryStream();
        // The inner block has to end before the bytes are taken: closing the archive writes the
        // zip's directory. ToArray still works on the closed memory stream.
        using (var archive = new ZipOutputStream(bytes) { Password = BuildSettings.Current.TableArchivePassword })
        {
            // Ordinal order keeps the entries in the same sequence whatever the file system or
            // culture.
            foreach (var file in Directory.GetFiles(folder, "*" + MasterDataPath.Extension).Order(StringComparer.Ordinal))
            {
                archive.PutNextEntry(new ZipEntry(Path.GetFileName(file)));
                archive.Write(File.ReadAllBytes(file));
            }
        }

        Write(output, ServedFiles.MasterRoot + MasterDataArchiver.CreateMasterDataArchiveFileName(version), bytes.ToArray());
        return version;
    }

    /// <returns>The name of their catalogue, which changes with what it says.</returns>
    private static string WriteStages(string packed, string output)
    {
        foreach (var file in Directory.GetFiles(Path.Combine(packed, PackedStageArchives.Folder)))
        {
            Write(output, ServedFiles.StagesRoot + Path.GetFileName(file), File.ReadAllBytes(file));
        }

        var catalog = Path.Combine(packed, PuzzleStageSettingCache.CatalogPath);
        // Hashes the catalogue as packed, before it is encoded. The name takes the first 16 hex
        // digits, which are 8 of the 32 bytes.
        var hash = Convert.ToHexStringLower(SHA256.HashData(File.ReadAllBytes(catalog)));
        var name = $"catalog-{hash[..16]}.{PuzzleStageDownloadManager.CATALOG_EXTENSION}";
        Write(output, ServedFiles.StagesRoot + name, PuzzleStageArchiver.EncodeJson(File.ReadAllText(catalog)));
        return name;
    }

    private static void WriteJson<T>(string output, string path, T value) => Write(output, path, JsonSerializer.SerializeToUtf8Bytes(value));

    /// <summary>
    /// Replaces a file that is there already. The path has to be relative, since Path.Combine drops
    /// the output folder before a rooted one.
    /// </summary>
    internal static void Write(string output, string path, byte[] bytes)
    {
        var file = Path.Combine(output, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, bytes);
    }
}
