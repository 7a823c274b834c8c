using static Brindlecourt.MatchingPuzzlePieceType;

namespace Brindlecourt;

/// <summary>The colours of the panes around a sun box or a lantern. Their templates have a part for each.</summary>
public static class PuzzleColorRing
{
    private static readonly MatchingPuzzlePieceType[] Colors = [Red, Yellow, Green, Blue, Purple, Pink];

    /// <param name="colorNum">4, 5 or 6.</param>
    public static MatchingPuzzlePieceType[] GetColors(int colorNum) => Colors[..colorNum];
}
