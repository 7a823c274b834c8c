/*
 * Turns the scene file of each room into one table of rows per language and reports what does not
 * fit the packed content. Pack points Resources.Folder at that content, clears the old tables and
 * calls Read for each file. Read parses the scenes, lets CheckRoom hold them against the stories
 * of the room, and makes the rows. CheckRoom leaves the single scene to StoryRules.
 * Resources.Folder is shared state and must be set before Read is called.
 */
using System.Reflection;
using Brindlecourt.Engine;

namespace Brindlecourt.Content;

/// <summary>The scenes of each room become its story tables, one for each language. They are checked against all that is packed before.</summary>
public sealed class StoriesStep : PackStep
{
    public override string Folder => "stories";

    protected override string OutputFolder => "MasterData";

    protected override IEnumerable<string> OtherFolders => ["tables", "texts", "pictures", "sound", "templates"];

    protected override IEnumerable<Assembly> Code => [.. base.Code, typeof(Templates).Assembly, typeof(MasterDataAccessor).Assembly];

    /// <summary>Reads a room's file against the content in <see cref="Resources.Folder"/>.</summary>
    /// <returns>The rows by language.</returns>
    public static Dictionary<string, List<StoryBodyMasterInfo>> Read(string file, IEnumerable<string> lines, Problems problems)
    {
        // A figure that does not exist is wrong on every page, but only at one line.
        var told = new HashSet<(int, string)>();
        var scenes = new StoryReader(Report).Read(lines);
        CheckRoom(Path.GetFileNameWithoutExtension(file), scenes, Report);
        // Each language gets the same pages in the same order: two scenes of three pages make six
        // rows in each.
        return Language.All.ToDictionary(
            language => language,
            language => scenes.SelectMany(scene => scene.Pages.Select(page => page.ToRow(scene, language))).ToList());

        // The reader and the room check share this, so the same sentence appears once at a line,
        // while different advice for that line still gets through.
        void Report(int line, string advice)
        {
            if (told.Add((line, advice)))
            {
                problems.Add(file, line, advice);
            }
        }
    }

    protected override void Pack(string source, string output, Problems problems)
    {
        // While other content is wrong, nobody knows what the scenes miss.
        if (problems.Count > 0)
        {
            return;
        }

        // Must come before the first StoryStock, which takes its tables from this folder.
        Resources.Folder = Path.GetDirectoryName(output)!;
        // Otherwise the table of a room or language that no longer exists would stay behind.
        Array.ForEach(Directory.GetFiles(output, $"{nameof(StoryBodyMasterData)}_*"), File.Delete);

        var asked = new StoryStock().Rooms.InfoList.Select(room => Path.Combine(source, room.RoomKey + ".story"));
        // The union finds both kinds of mismatch: a room without a file is reported just below,
        // and a file without a room in CheckRoom.
        foreach (var file in asked.Union(Directory.GetFiles(source, "*.story")).Order(StringComparer.Ordinal))
        {
            if (!File.Exists(file))
            {
                problems.Add(file, 1, "Every room needs its scenes. Write this file.");
                continue;
            }

            foreach (var (language, rows) in Read(file, File.ReadLines(file), problems))
            {
                var name = MasterDataPath.GetStoryBodyMasterFileName(Path.GetFileNameWithoutExtension(file), language);
                MasterDataStep.Write(rows, Path.Combine(output, name));
            }
        }
    }

    private static void CheckRoom(string roomKey, List<StoryScene> scenes, Action<int, string> report)
    {
        var stock = new StoryStock();
        // Stops here, since without a room each scene would be reported as unknown too.
        if (stock.Rooms.GetInfo(roomKey) is null)
        {
            report(1, $"The file is named after its room, and there is no room '{roomKey}'.");
            return;
        }

        var unwritten = stock.Stories.GetConditions(roomKey).ToDictionary(story => story.StoryKey);
        foreach (var scene in scenes)
        {
            // Remove finds the story and crosses it off in one go. A second scene with the same
            // key finds nothing any more and ends in the other branch, just like an unknown key.
            if (unwritten.Remove(scene.Key, out var story))
            {
                new StoryRules(scene, story, stock, report).Check();
            }
            else
            {
                report(scene.Line, $"'{scene.Key}' is written twice, or is no story of this room in StoryConditionMasterData.json.");
            }
        }

        // What has not been crossed off has no scene. There is no line to point at, so it is
        // reported at the first.
        foreach (var storyKey in unwritten.Keys)
        {
            report(1, $"The story '{storyKey}' has no scene.");
        }
    }
}
