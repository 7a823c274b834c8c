using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>
/// A pair of whole numbers: the column and row of a board cell, counted from the lower left, or a size in cells.
/// </summary>
public readonly record struct Vector2Int([property: JsonPropertyName("x")] int X, [property: JsonPropertyName("y")] int Y)
{
    public override string ToString() => $"({X}, {Y})";
}
