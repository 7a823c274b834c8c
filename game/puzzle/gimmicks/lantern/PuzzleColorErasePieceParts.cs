namespace Brindlecourt;

/// <summary>One coloured pane of a lantern. Its picture is drawn for the top, and the object is turned.</summary>
public sealed class PuzzleColorErasePieceParts : Behaviour
{
    /// <summary>From the middle of the picture to the pane in it.</summary>
    private static readonly Vector2 PaneOffset = new(0f, 0.2f);

    [FromTemplate] private SpriteRenderer _spriteRenderer = null!;

    /// <summary>False when it has flown off.</summary>
    public bool IsValid => Object.IsActiveItself;

    public void Init() => Object.SetActive(true);

    public void UpdateSortingOrder(int sortingOrder) => _spriteRenderer.SortingOrder = sortingOrder;

    public bool VanishIfNeeded()
    {
        if (!IsValid)
        {
            return false;
        }

        PuzzlePieceFlyer.PlayPieceProduction(
            PuzzleStage.Of(Object)!, PuzzlePieceType.ColorErasePiece, Object.ToWorld(PaneOffset) - PaneOffset, _spriteRenderer.Sprite);
        Object.SetActive(false);
        return true;
    }
}
