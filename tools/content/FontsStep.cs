namespace Brindlecourt.Content;

/// <summary>Fonts are used as they are; their licence goes with them.</summary>
public sealed class FontsStep : PackStep
{
    public override string Folder => "fonts";

    protected override void Pack(string source, string output, Problems problems)
    {
        foreach (var file in Directory.GetFiles(output))
        {
            File.Delete(file);
        }

        foreach (var file in Directory.GetFiles(source))
        {
            File.Copy(file, Path.Combine(output, Path.GetFileName(file)));
        }
    }
}
