namespace Brindlecourt;

/// <summary>The four, five or six panes of a lantern.</summary>
public sealed class PuzzleColorErasePiecePartsSet : PuzzleColorPartsSet<PuzzleColorErasePieceParts>
{
    /// <summary>Shows this ring with all its panes.</summary>
    public void Init()
    {
        Object.SetActive(true);
        AllParts.ForEach(static parts => parts.Init());
    }

    public void UpdateSortingOrder(int sortingOrder) => AllParts.ForEach(parts => parts.UpdateSortingOrder(sortingOrder));

    public int GetValidPartsNum() => AllParts.Count(static parts => parts.IsValid);

    /// <summary>False when it has no pane of that colour left.</summary>
    public bool VanishIfNeeded(MatchingPuzzlePieceType colorType) => GetParts(colorType)?.VanishIfNeeded() ?? false;

    public void VanishPartsAtRandom(int num)
    {
        foreach (var parts in AllParts.FindAll(static parts => parts.IsValid).Shuffle().Take(num))
        {
            parts.VanishIfNeeded();
        }
    }
}
