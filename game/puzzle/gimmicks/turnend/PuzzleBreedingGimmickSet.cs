namespace Brindlecourt;

/// <summary>The pieces that spread at the end of a turn.</summary>
public sealed class PuzzleBreedingGimmickSet
{
    /// <summary>How many drawing orders are kept for breeding pieces, below the other blocks of a cell.</summary>
    public const int LAYER_RANGE = 50;
}
