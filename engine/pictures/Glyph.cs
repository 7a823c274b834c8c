using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>A letter in pixels, white, alone or as the outline around it.</summary>
/// <param name="Texture">None for a letter without ink, such as a space.</param>
/// <param name="Offset">From the letter's place on the base line to the upper left corner, in pixels; y points down.</param>
/// <param name="Size">In pixels.</param>
public sealed record Glyph(Texture? Texture, Vector2 Offset, Vector2 Size, Vector2 UvMin, Vector2 UvMax);
