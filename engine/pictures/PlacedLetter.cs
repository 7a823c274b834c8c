using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>A letter at its place in a text.</summary>
/// <param name="Size">The font size in design pixels.</param>
/// <param name="Place">On the base line, in design pixels from the upper left corner of the text's area; y points down.</param>
/// <param name="Color">Takes the place of the text's own colour.</param>
public readonly record struct PlacedLetter(int Letter, Font Font, float Size, Vector2 Place, Color? Color);
