namespace Brindlecourt;

/// <summary>A ring of panes, one of each colour at most. The template says which colours it has.</summary>
public abstract class PuzzleColorPartsSet<T> : Behaviour
    where T : Behaviour
{
    [FromTemplate] private T? _greenParts;
    [FromTemplate] private T? _redParts;
    [FromTemplate] private T? _yellowParts;
    [FromTemplate] private T? _blueParts;
    [FromTemplate] private T? _purpleParts;
    [FromTemplate] private T? _pinkParts;

    protected List<T> AllParts => [.. Enum.GetValues<MatchingPuzzlePieceType>().Select(GetParts).OfType<T>()];

    /// <summary>None when the ring has no such colour.</summary>
    public T? GetParts(MatchingPuzzlePieceType colorType) => colorType switch
    {
        MatchingPuzzlePieceType.Green => _greenParts,
        MatchingPuzzlePieceType.Red => _redParts,
        MatchingPuzzlePieceType.Yellow => _yellowParts,
        MatchingPuzzlePieceType.Blue => _blueParts,
        MatchingPuzzlePieceType.Purple => _purpleParts,
        _ => _pinkParts,
    };
}
