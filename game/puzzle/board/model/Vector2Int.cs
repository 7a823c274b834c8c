namespace Brindlecourt;

/// <summary>A pair of whole numbers: the column and row of a board cell, counted from the lower left, or a size in cells.</summary>
public readonly record struct Vector2Int(int X, int Y)
{
    public override string ToString() => $"({X}, {Y})";
}
