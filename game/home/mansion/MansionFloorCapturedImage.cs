namespace Brindlecourt;

/// <summary>The photograph in a window.</summary>
public sealed class MansionFloorCapturedImage : Behaviour
{
    [FromTemplate] private SpriteRenderer _spriteRenderer = null!;

    /// <summary>The placeholder counts too.</summary>
    public bool IsImageLoaded => _spriteRenderer.Sprite is not null;

    public int SortingOrder
    {
        get => _spriteRenderer.SortingOrder;
        set => _spriteRenderer.SortingOrder = value;
    }

    public void Show() => _spriteRenderer.IsEnabled = true;

    public void Hide() => _spriteRenderer.IsEnabled = false;

    public void SetDummyCapture(Sprite sprite) => _spriteRenderer.Sprite = sprite;

    /// <param name="size">Of the pane, in design pixels.</param>
    public void UpdateTexture(Texture? texture, Vector2 size)
    {
        if (texture is not null)
        {
            _spriteRenderer.Sprite = new Sprite("photograph", texture, new(0, 0, texture.Width, texture.Height), size, texture.Width / size.X);
        }
    }
}
