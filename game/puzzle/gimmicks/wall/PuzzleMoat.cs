namespace Brindlecourt;

/// <summary>A wall on the border of two cells.</summary>
public sealed class PuzzleMoat : Behaviour
{
    [FromTemplate] private SpriteRenderer _spriteRenderer = null!;

    /// <summary>Moves from the middle of its cell to the side where it stands.</summary>
    public void Init(PuzzleMoatInfo info)
    {
        var direction = DirectionTypeUtility.DirectionTypeToVector2(info.DirectionType);
        Object.LocalPosition += direction * (PuzzleSizeConfig.SLOT / 2f);
        Object.LocalAngle = direction.Y != 0f ? 90f : 0f;
        _spriteRenderer.Masking = Masking.VisibleOutside;
        OrderInLayerUpdater.Update(_spriteRenderer, (int)PuzzleSortingLayerType.Moat);
    }
}
