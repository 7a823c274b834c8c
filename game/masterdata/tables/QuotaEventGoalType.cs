namespace Brindlecourt;

/// <summary>
/// What a cleared stage adds to a quota event:
/// medium bombs or one-colour erasers made, plain pieces removed, or itself.
/// </summary>
public enum QuotaEventGoalType
{
    Bomb = 1,
    OneColorEraser = 2,
    NormalPiece = 3,
    ClearCount = 4,
}
