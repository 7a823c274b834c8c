namespace Brindlecourt;

/// <summary>
/// What counts in a ranking event:
/// bombs used, pieces of a colour removed, or pieces hit by one-colour erasers.
/// </summary>
public enum RankingEventGoalType
{
    Bomb = 1,
    PieceGreen = 2,
    PieceRed = 3,
    PieceYellow = 4,
    PieceBlue = 5,
    PiecePurple = 6,
    PiecePink = 7,
    OneColorEraser = 8,
}
