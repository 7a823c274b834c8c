namespace Brindlecourt;

/// <summary>A pocket watch. Any hit breaks it, and the player gets the moves that it shows.</summary>
public sealed class PuzzleIncreaseActionCountPiece : PuzzleDamageablePiece
{
    [FromTemplate] private SpriteRendererNo _increaseActionCountRenderer = null!;

    private int _increaseActionCount;

    /// <summary>The board on which it was hit. It has left that when it gives its moves.</summary>
    private PuzzleStage? _stage;

    /// <summary>That of the board in play.</summary>
    public static Action<int>? IncrementActionCountLimitAction
    {
        get => PuzzleStage.InPlay?.IncrementActionCountLimitAction;
        set => PuzzleStage.InPlay?.IncrementActionCountLimitAction = value;
    }

    protected override bool _shouldDeleteAtMatch => true;

    protected override bool _shouldDeleteWhenDamage => true;

    public override void ApplyInfo(PuzzlePieceInfo pieceInfo)
    {
        base.ApplyInfo(pieceInfo);
        _increaseActionCount = pieceInfo.EnduranceValue;
        _increaseActionCountRenderer.SetNo(_increaseActionCount);
    }

    public override void UpdateSortingOrder(int additionalOrder)
    {
        base.UpdateSortingOrder(0);
        _increaseActionCountRenderer.ChangeSortingOrder(_spriteRenderer.SortingOrder);
    }

    protected override void OnDamage(int damage, bool shouldPlayParticle, bool isReceivedExplosion, bool isAllPieceEraser, Action? callback)
    {
        _stage = PuzzleStage.Of(Object);
        base.OnDamage(damage, shouldPlayParticle, isReceivedExplosion, isAllPieceEraser, callback);
    }

    protected override void OnDelete()
    {
        _stage?.IncrementActionCountLimitAction?.Invoke(_increaseActionCount);
        base.OnDelete();
    }

    protected override void ChangeAlpha(float alpha)
    {
        base.ChangeAlpha(alpha);
        _increaseActionCountRenderer.ChangeColor(Color.White.WithAlpha(alpha));
    }
}
