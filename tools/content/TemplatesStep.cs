/*
 * Copies the templates to the output and then checks them in stages, each of which needs the one
 * before. Each template is loaded once from its packed copy, which brings mistakes to light as
 * exceptions. Only if there are none do the room check, which loads templates without catching
 * anything, and the check of the text keys follow.
 */
using System.Reflection;
using System.Xml;
using System.Xml.Linq;
using Brindlecourt.Engine;

namespace Brindlecourt.Content;

/// <summary>Templates are read as they were written, so packing them is copying them, and looking for mistakes.</summary>
public sealed class TemplatesStep : PackStep
{
    private static readonly Assembly Game = typeof(ReactivePropertyObject<>).Assembly;

    public override string Folder => "templates";

    /// <summary>
    /// The checks compare templates with these, so a change there asks for a new run even if no
    /// template changed.
    /// </summary>
    protected override IEnumerable<string> OtherFolders => ["pictures", "texts", "tables"];

    protected override IEnumerable<Assembly> Code => [GetType().Assembly, typeof(Templates).Assembly, Game];

    protected override void Pack(string source, string output, Problems problems)
    {
        // Starting afresh drops copies of templates that no longer exist, and File.Copy below,
        // which does not overwrite, meets no old file.
        Directory.Delete(output, recursive: true);
        var files = Directory.GetFiles(source, "*.xml", SearchOption.AllDirectories);
        foreach (var file in files)
        {
            var target = Path.Combine(output, Path.GetRelativePath(source, file));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Copy(file, target);
        }

        // While pictures are wrong, nobody knows which ones templates miss.
        if (problems.Count == 0)
        {
            Resources.Folder = Path.GetDirectoryName(output)!;
            Engine.Pictures.Open(Resources.FullPath("pictures"));
            // Comes before the first load, so that templates can name the parts that the game
            // defines.
            Templates.Register(Game);
            foreach (var file in files)
            {
                Check(source, output, Path.GetRelativePath(source, file), problems);
            }
        }

        if (problems.Count == 0)
        {
            new RoomCheck(source, problems).Check();

            // What is wrong with the texts themselves is told where they are packed.
            CheckTextKeys(files, SourceTexts.ReadAll(Path.GetDirectoryName(source)!, new Problems()).Keys, problems);
        }
    }

    /// <summary>The game would show a misspelled key in the place of its text.</summary>
    private static void CheckTextKeys(string[] files, IReadOnlyCollection<string> keys, Problems problems)
    {
        foreach (var file in files)
        {
            // The ending is compared without regard to case, so 'textKey' and 'titleTextKey' both
            // count. Empty values pass.
            var wrong = XDocument.Load(file, LoadOptions.SetLineInfo).Descendants().Attributes().Where(attribute =>
                attribute.Name.LocalName.EndsWith("textKey", StringComparison.OrdinalIgnoreCase)
                && attribute.Value.Length > 0
                && !keys.Contains(attribute.Value));
            foreach (var key in wrong)
            {
                problems.Add(file, ((IXmlLineInfo)key).LineNumber, $"There is no text '{key.Value}'. {Nearest.Advise(key.Value, keys)}");
            }
        }
    }

    private static void Check(string source, string output, string file, Problems problems)
    {
        try
        {
            // An address is the relative path without extension and with forward slashes:
            // 'rooms\attic.xml' is loaded as 'rooms/attic'.
            Templates.Load<object>(Path.ChangeExtension(file, null).Replace('\\', '/'));
        }
        catch (ContentException exception)
        {
            problems.Add(exception, source, output);
        }
    }
}
