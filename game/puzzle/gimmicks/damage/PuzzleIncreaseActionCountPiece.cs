/*
 * Carries a number of moves from the piece info to the player. ApplyInfo stores and shows the
 * number, and OnDelete passes it to the handler kept for the current run, so the moves come with
 * the deletion and not with the hit itself.
 */
namespace Brindlecourt;

/// <summary>A pocket watch. Any hit breaks it, and the player gets the moves that it shows.</summary>
public sealed class PuzzleIncreaseActionCountPiece : PuzzleDamageablePiece
{
    [FromTemplate] private SpriteRendererNo _increaseActionCountRenderer = null!;

    private int _increaseActionCount;

    /// <summary>Gives the player moves. Whoever counts them sets it.</summary>
    public static Action<int>? IncrementActionCountLimitAction
    {
        get => RunState.Of<State>().IncrementAction;
        set => RunState.Of<State>().IncrementAction = value;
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
        // The base call must come first, because the number copies the order that the sprite has
        // afterwards. The given additionalOrder is ignored.
        base.UpdateSortingOrder(0);
        _increaseActionCountRenderer.ChangeSortingOrder(_spriteRenderer.SortingOrder);
    }

    protected override void OnDelete()
    {
        // Without a handler no moves are given, but the deletion still goes on.
        IncrementActionCountLimitAction?.Invoke(_increaseActionCount);
        base.OnDelete();
    }

    protected override void ChangeAlpha(float alpha)
    {
        base.ChangeAlpha(alpha);
        _increaseActionCountRenderer.ChangeColor(Color.White.WithAlpha(alpha));
    }

    private sealed class State
    {
        public Action<int>? IncrementAction { get; set; }
    }
}
