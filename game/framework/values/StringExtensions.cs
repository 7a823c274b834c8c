using System.Diagnostics.CodeAnalysis;

namespace Brindlecourt;

public static class StringExtensions
{
    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? self) => string.IsNullOrEmpty(self);

    /// <summary>The parts between the separators, empty ones too. An empty text has no parts.</summary>
    public static string[] Divide(this string self, string separator) => self.Length == 0 ? [] : self.Split(separator);
}
