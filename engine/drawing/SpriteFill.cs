namespace Brindlecourt.Engine;

/// <summary>How a picture fills a size that is not its own.</summary>
public enum SpriteFill
{
    /// <summary>Stretched; a <see cref="SpriteRenderer"/> keeps the picture's own size.</summary>
    Simple,

    /// <summary>The borders keep their size, the middle is stretched.</summary>
    Sliced,

    /// <summary>Repeated at its own size.</summary>
    Tiled,
}
