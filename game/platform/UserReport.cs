using System.Globalization;

namespace Brindlecourt;

/// <summary>A report on a problem: a folder of named values and attachments, which the player can hand on.</summary>
public sealed class UserReport
{
    public const string FieldsFileName = "Report.json";

    public static string RootFolder => Path.Combine(PlatformUtility.GetWritablePath(), "Reports");

    public string Folder { get; } =
        Path.Combine(RootFolder, Time.Clock.GetUtcNow().ToString("yyyyMMdd-HHmmss-fff", CultureInfo.InvariantCulture));

    public OrderedDictionary<string, string> Fields { get; } = [];

    /// <summary>By file name.</summary>
    public Dictionary<string, byte[]> Attachments { get; } = [];

    /// <summary>A second call brings the same folder up to date.</summary>
    /// <returns>Whether all of it could be written.</returns>
    public bool Write()
    {
        var fields = new SaveEntries();
        foreach (var (name, value) in Fields)
        {
            fields.Set(name, value);
        }

        return Attachments.Prepend(new(FieldsFileName, fields.ToBytes()))
            .All(file => FileUtility.WriteAllBytes(Path.Combine(Folder, file.Key), file.Value) == FileSaveResult.Success);
    }
}
