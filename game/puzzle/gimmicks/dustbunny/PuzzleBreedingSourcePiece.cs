namespace Brindlecourt;

/// <summary>A bag of dust. Any hit bursts it, and a dust bunny takes its place.</summary>
public sealed class PuzzleBreedingSourcePiece : PuzzleDamageablePiece;
