namespace Brindlecourt;

/// <summary>Marks pieces that goals can count and that fly to the goal display.</summary>
public interface IPuzzleGoalPiece;
