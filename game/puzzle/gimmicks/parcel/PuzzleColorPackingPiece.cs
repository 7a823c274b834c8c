/*
 * Limits the unwrapping of a parcel to matches of one colour and picks its pictures to suit.
 * ApplyInfo stores the colour and selects the sprite list, and OnMatchAtAdjacent passes only a
 * match of that colour to the base class.
 */
namespace Brindlecourt;

/// <summary>A parcel in gift paper. Only matches of its own colour unwrap it.</summary>
public sealed class PuzzleColorPackingPiece : PuzzlePackingPiece
{
    [FromTemplate] private List<Sprite> _greenSpriteList = [];
    [FromTemplate] private List<Sprite> _redSpriteList = [];
    [FromTemplate] private List<Sprite> _yellowSpriteList = [];
    [FromTemplate] private List<Sprite> _blueSpriteList = [];
    [FromTemplate] private List<Sprite> _purpleSpriteList = [];
    [FromTemplate] private List<Sprite> _pinkSpriteList = [];

    public MatchingPuzzlePieceType MatchingPieceType { get; private set; }

    public override void ApplyInfo(PuzzlePieceInfo pieceInfo)
    {
        // Colour and list are set before the base call, so that anything it draws from _spriteList
        // has the new colour.
        MatchingPieceType = pieceInfo.MatchingPieceType;
        SetSpriteList();
        base.ApplyInfo(pieceInfo);
    }

    public override void OnMatchAtAdjacent(PuzzlePieceInfo? pieceInfo, Action? unlockAction, Action? deletePieceAction)
    {
        if (pieceInfo?.Color == MatchingPieceType)
        {
            base.OnMatchAtAdjacent(pieceInfo, unlockAction, deletePieceAction);
            return;
        }

        // A wrong or missing colour frees the cell at once and drops the delete action; the shake
        // delays nobody.
        unlockAction?.Invoke();
        PlayAnimation(AnimationKey.SHAKE, PlayIdleAnimation, canStopAnimation: true);
    }

    /// <summary>
    /// A colour outside these six keeps the list already in place.
    /// </summary>
    private void SetSpriteList() => _spriteList = MatchingPieceType switch
    {
        MatchingPuzzlePieceType.Green => _greenSpriteList,
        MatchingPuzzlePieceType.Red => _redSpriteList,
        MatchingPuzzlePieceType.Yellow => _yellowSpriteList,
        MatchingPuzzlePieceType.Blue => _blueSpriteList,
        MatchingPuzzlePieceType.Purple => _purpleSpriteList,
        MatchingPuzzlePieceType.Pink => _pinkSpriteList,
        _ => _spriteList,
    };
}
