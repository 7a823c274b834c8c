/*
 * Reads the tables and texts, checks them, and writes them as encrypted files, one for each table
 * or one for each language if it is localized. The rules of a single table run first, then those
 * that need all tables together with the texts or stages. Old files are deleted before the new
 * ones are written, except those of the stories. Problems do not stop the writing, but PackStep
 * then leaves no stamp, so the step runs again next time.
 */
using System.Globalization;
using System.Reflection;

namespace Brindlecourt.Content;

/// <summary>Tables and texts that people write become the encrypted files that the game reads.</summary>
public sealed class MasterDataStep : PackStep
{
    public override string Folder => "tables";

    protected override string OutputFolder => "MasterData";

    /// <summary>
    /// Links and event rules look into these folders, so a change there can make an unchanged table
    /// wrong.
    /// </summary>
    protected override IEnumerable<string> OtherFolders => ["texts", "pictures", "sound", "stages"];

    protected override IEnumerable<Assembly> Code => [GetType().Assembly, typeof(MasterDataAccessor).Assembly];

    protected override void Pack(string source, string output, Problems problems)
    {
        var contentFolder = Path.GetDirectoryName(source)!;
        var texts = SourceTexts.ReadAll(contentFolder, problems);
        // The files are read in a fixed order, which keeps the order of the problems steady.
        // OfType drops the tables that could not be read.
        var tables = FilesIn(source, "*.json").Select(file => TableReader.Read(file, problems)).OfType<SourceTable>().ToList();
        foreach (var table in tables)
        {
            new TableRules(table, problems).Check();
        }

        new TableLinks(tables, texts, contentFolder).Check(problems);
        new EventRules(tables, contentFolder).Check(problems);

        // The tables of the stories lie here too, but have a step of their own.
        foreach (var file in Directory.GetFiles(output).Except(Directory.GetFiles(output, $"{nameof(StoryBodyMasterData)}_*")))
        {
            File.Delete(file);
        }

        WriteVersion(source, output, problems);
        foreach (var table in tables)
        {
            WriteTable(table, output);
        }

        foreach (var language in Language.All)
        {
            var name = MasterDataPath.GetLocalizedMasterFileName(typeof(StringMasterData), language);
            Write(texts.In(language), Path.Combine(output, name));
        }
    }

    private static IEnumerable<string> FilesIn(string folder, string pattern) =>
        Directory.Exists(folder) ? Directory.GetFiles(folder, pattern).Order(StringComparer.Ordinal) : [];

    private static void WriteVersion(string source, string output, Problems problems)
    {
        var file = Path.Combine(source, MasterDataVersion.VERSION_FILE_NAME);
        var text = File.Exists(file) ? File.ReadAllText(file) : "";
        // A missing file is treated like an empty one: both fail to parse and are reported, and no
        // version is written.
        if (!int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var version))
        {
            problems.Add(file, 1, "This file holds the version of the tables, a whole number.");
            return;
        }

        File.WriteAllText(Path.Combine(output, MasterDataVersion.VERSION_FILE_NAME), $"{version}");
    }

    private static void WriteTable(SourceTable table, string output)
    {
        var path = Path.Combine(output, table.Name);
        if (!table.IsLocalized)
        {
            Write(table.Rows.Select(row => row.Value), path + MasterDataPath.Extension);
            return;
        }

        // The index ties a row's values to its language: ByLanguage[0] goes to the file ending in
        // _ja, ByLanguage[1] to the one in _en.
        foreach (var (i, language) in Language.All.Index())
        {
            Write(table.Rows.Select(row => row.ByLanguage[i]), $"{path}_{language}{MasterDataPath.Extension}");
        }
    }

    internal static void Write(IEnumerable<IMasterDataKey> rows, string file)
    {
        // As objects, so that each is written with all members of its own type.
        var result = LocalDataSerializer.SaveAsEncryptedJson(rows.ToList<object>(), Path.GetFullPath(file));
        // A failed write is no mistake in the content, so it ends the run instead of joining the
        // problems.
        if (result != FileSaveResult.Success)
        {
            throw new IOException($"{file} cannot be written: {result}.");
        }
    }
}
