namespace Brindlecourt;

/// <summary>A cell of wet paint.</summary>
public sealed class PuzzleColorChangeSlot : PuzzleSlot
{
    /// <summary>In the order of the colours.</summary>
    [FromTemplate] private List<Sprite> _spriteList = [];

    public MatchingPuzzlePieceType MatchingPieceType { get; private set; }

    public override void Init(PuzzleSlotInfo slotInfo)
    {
        base.Init(slotInfo);
        MatchingPieceType = (MatchingPuzzlePieceType)slotInfo.IntValue;
        _spriteRenderer.Sprite = _spriteList[slotInfo.IntValue];
        OrderInLayerUpdater.Update(_spriteRenderer, (int)PuzzleSortingLayerType.AutoMovePieceSlot);
    }
}
