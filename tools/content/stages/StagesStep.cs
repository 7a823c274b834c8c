using System.Reflection;
using System.Security.Cryptography;
using System.Text;
using Brindlecourt.Engine;

namespace Brindlecourt.Content;

/// <summary>
/// Pictures of boards become the archives that players download, the catalogue that lists them, and the stages that stand in
/// for one that is missing.
/// </summary>
public sealed class StagesStep : PackStep
{
    /// <summary>
    /// 120 stages give archives of 50, 50 and 20 that start at 1, 51 and 101. Another size regroups
    /// the stages and so renames the archives.
    /// </summary>
    private const int StagesInArchive = 50;

    public override string Folder => "stages";

    protected override string OutputFolder => "PuzzleData";

    protected override IEnumerable<Assembly> Code => [GetType().Assembly, typeof(PuzzleStageSetting).Assembly];

    /// <summary>Each holds the stages of an event, and becomes an archive that is in no catalogue.</summary>
    internal static IEnumerable<string> FindEventFolders(string source) =>
        (Directory.Exists(source) ? Directory.GetDirectories(source) : []).Where(folder => Path.GetFileName(folder) != "default");

    /// <summary>
    /// Bears no hash, unlike the numbered archives, so the name stays the same when a stage of the
    /// event changes.
    /// </summary>
    internal static string ArchiveNameOf(string eventFolder) => $"{Path.GetFileName(eventFolder)}.{PuzzleStageDownloadManager.ARCHIVE_EXTENSION}";

    protected override void Pack(string source, string output, Problems problems)
    {
        // Whether a stage has a first move is found by colouring it, and must come out the same each time.
        Chance.Seed(1);
        // Problems from earlier steps do not stop this one; only a rise above this count does.
        var known = problems.Count;
        var stages = ReadStages(source, problems);
        var standIns = ReadStages(Path.Combine(source, "default"), problems);
        var events = FindEventFolders(source).ToDictionary(ArchiveNameOf, folder => ReadStages(folder, problems));
        CheckNumbers(stages.Keys, "000", problems);
        foreach (var chain in events.Values)
        {
            CheckNumbers(chain.Keys, "00", problems);
        }

        // Has to come before the deletion, so that a faulty stage leaves the last good output in
        // place. Waiting until here also shows the problems of all folders in one run.
        if (problems.Count > known)
        {
            return;
        }

        // Archive names change with their contents, so old ones would pile up beside the new.
        // Write creates the folders again as it needs them.
        Directory.Delete(output, recursive: true);
        var root = Path.GetDirectoryName(output)!;
        var catalog = new PuzzleStageSettingCatalog { MaxStageGroupDefault = stages.Count };
        // The number comes from the position and not from the file name. CheckNumbers has made
        // sure that both agree.
        var documents = stages.Values.Select((stage, index) => (No: index + 1, Json: StageJson.Write(stage)));
        foreach (var part in documents.Chunk(StagesInArchive))
        {
            catalog.Archives.Add(WriteArchive(root, part));
        }

        foreach (var (name, chain) in events)
        {
            // The keys have no leading zero: 01.stage of an event becomes the entry "1".
            var entries = chain.Values.Index().ToDictionary(
                stage => $"{stage.Index + 1}", stage => PuzzleStageArchiver.EncodeJson(StageJson.Write(stage.Item)));
            Write(root, $"{PackedStageArchives.Folder}/{name}", PuzzleStageArchiver.Create(entries));
        }

        // Written after the loop above, because each WriteArchive call adds an entry to the
        // catalogue.
        Write(root, PuzzleStageSettingCache.CatalogPath, ToBytes(StageJson.Write(catalog)));
        WriteFolder(root, PuzzleStageSettingUtility.DefaultStageFolder, standIns);
    }

    /// <summary>
    /// Ordinal order keeps the numbering the same on each machine. A missing folder gives no
    /// stages, and the value is null where the reader has none to give.
    /// </summary>
    private static OrderedDictionary<string, PuzzleStageSetting?> ReadStages(string folder, Problems problems) => new(
        (Directory.Exists(folder) ? Directory.GetFiles(folder, "*.stage") : []).Order(StringComparer.Ordinal)
            .Select(file => KeyValuePair.Create(file, StageReader.Read(file, problems))));

    /// <summary>
    /// With 001, 002 and 004 the third file should be 003, so 004 is reported, and so is each file
    /// after it.
    /// </summary>
    private static void CheckNumbers(IEnumerable<string> files, string digits, Problems problems)
    {
        foreach (var (file, name) in files.Select((file, index) => (file, (index + 1).ToString(digits))))
        {
            if (NameOf(file) != name)
            {
                problems.Add(file, 1, $"Stages are numbered without a gap. This one should be {name}.stage.");
            }
        }
    }

    private static PuzzleStageSettingCatalog.Archive WriteArchive(string root, (int No, string Json)[] stages)
    {
        // Named after its contents: when a stage changes, players fetch a new file.
        var hash = Convert.ToHexStringLower(SHA256.HashData(ToBytes(string.Concat(stages.Select(stage => stage.Json)))));
        // The first eight digits of the hash are enough for the name, while the catalogue gets the
        // whole hash. Chunk never gives an empty part, so there is a first stage.
        var name = $"stages{stages[0].No:000}-{hash[..8]}.{PuzzleStageDownloadManager.ARCHIVE_EXTENSION}";
        var entries = stages.ToDictionary(
            stage => PuzzleStageSettingUtility.GetStageSettingName(stage.No),
            stage => PuzzleStageArchiver.EncodeJson(stage.Json));
        Write(root, $"{PackedStageArchives.Folder}/{name}", PuzzleStageArchiver.Create(entries));
        return new() { ArchiveFileName = name, ArchiveHash = hash, Stages = [.. stages.Select(stage => stage.No)] };
    }

    private static void WriteFolder(string root, string folder, OrderedDictionary<string, PuzzleStageSetting?> stages)
    {
        Directory.CreateDirectory(Path.Combine(root, folder));
        foreach (var (file, stage) in stages)
        {
            Write(root, $"{folder}/{NameOf(file)}", ToBytes(StageJson.Write(stage)));
        }
    }

    private static void Write(string root, string path, byte[] bytes)
    {
        var file = Path.Combine(root, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, bytes);
    }

    private static byte[] ToBytes(string text) => Encoding.UTF8.GetBytes(text);

    private static string NameOf(string file) => Path.GetFileNameWithoutExtension(file);
}
