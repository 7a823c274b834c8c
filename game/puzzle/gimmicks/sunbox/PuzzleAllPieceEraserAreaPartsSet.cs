namespace Brindlecourt;

/// <summary>The four, five or six panes of a sun box.</summary>
public sealed class PuzzleAllPieceEraserAreaPartsSet : PuzzleColorPartsSet<PuzzleAllPieceEraserAreaParts>
{
    /// <summary>Shows this ring; the others stay hidden.</summary>
    public void Init(int additionalOrder)
    {
        Object.SetActive(true);
        AllParts.ForEach(parts => parts.Init(additionalOrder));
    }

    public int GetValidPartsNum() => AllParts.Count(static parts => parts.IsValid);

    /// <summary>False when it has no pane of that colour left.</summary>
    public bool DisablePartsIfNeeded(MatchingPuzzlePieceType colorType)
    {
        if (GetParts(colorType) is not { IsValid: true } parts)
        {
            return false;
        }

        parts.DisableParts();
        return true;
    }

    public void VanishParts() => AllParts.ForEach(static parts => parts.VanishIfNeeded());
}
