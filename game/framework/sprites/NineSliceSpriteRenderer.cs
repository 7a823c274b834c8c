namespace Brindlecourt;

/// <summary>Shows a frame around cells as one picture.</summary>
public abstract class NineSliceSpriteRenderer : Behaviour
{
    [FromTemplate] private DiagonallyNineSliceSpriteInfo _spriteInfo = null!;

    /// <param name="spriteSize">The edge of a cell in design pixels.</param>
    /// <param name="size">The largest cell position on each axis.</param>
    protected void CreateNineSliceSprite(int spriteSize, Vector2Int size, IEnumerable<Vector2Int> enabledPositionList, int layerNo)
    {
        var renderer = Get<SpriteRenderer>()!;
        renderer.Sprite = new DiagonallyNineSliceSpriteSynthesizer(_spriteInfo, enabledPositionList).Synthesis(spriteSize, size);
        renderer.Masking = Masking.VisibleOutside;
        OrderInLayerUpdater.Update(renderer, layerNo, 0);
    }
}
