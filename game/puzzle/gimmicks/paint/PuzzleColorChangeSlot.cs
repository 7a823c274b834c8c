namespace Brindlecourt;

/// <summary>A cell of wet paint.</summary>
public sealed class PuzzleColorChangeSlot : PuzzleSlot
{
    /// <summary>In the order of the colours.</summary>
    [FromTemplate] private List<Sprite> _spriteList = [];

    /// <summary>Tells the colour by its shape, in front of the piece that hides the rest.</summary>
    [FromTemplate] private SpriteRenderer _signRenderer = null!;

    /// <summary>In the order of the colours.</summary>
    [FromTemplate] private List<Sprite> _signList = [];

    public MatchingPuzzlePieceType MatchingPieceType { get; private set; }

    public override void Init(PuzzleSlotInfo slotInfo)
    {
        base.Init(slotInfo);
        MatchingPieceType = (MatchingPuzzlePieceType)slotInfo.IntValue;
        _spriteRenderer.Sprite = _spriteList[slotInfo.IntValue];
        OrderInLayerUpdater.Update(_spriteRenderer, (int)PuzzleSortingLayerType.AutoMovePieceSlot);
        _signRenderer.Sprite = _signList[slotInfo.IntValue];
        OrderInLayerUpdater.Update(_signRenderer, (int)PuzzleSortingLayerType.FrontOfPiece);
    }
}
