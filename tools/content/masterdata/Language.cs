namespace Brindlecourt.Content;

internal static class Language
{
    /// <summary>Every text is written in all of them.</summary>
    public static readonly string[] All = ["ja", "en"];
}
