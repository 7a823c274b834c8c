using System.Drawing;

namespace Brindlecourt.Pictures;

/// <summary>One picture to be rendered: a whole file, or one part of a figure.</summary>
/// <param name="Key">The sprite's name.</param>
/// <param name="Markup">A complete SVG document.</param>
/// <param name="Size">In design pixels.</param>
public sealed record Drawing(string Key, string Markup, Size Size, string File, int Line);
