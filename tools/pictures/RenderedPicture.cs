using System.Drawing;
using System.Numerics;
using Brindlecourt.Engine;

namespace Brindlecourt.Pictures;

/// <summary>A drawing in pixels, without its empty margins.</summary>
/// <param name="Region">Where the kept pixels lie in the whole picture; empty when it shows nothing.</param>
/// <param name="File">Holds the pixels.</param>
public sealed record RenderedPicture(Drawing Drawing, PictureSettings Settings, Rectangle Region, string File)
{
    public Sprite ToSprite(Texture texture, Rectangle source)
    {
        var size = new Vector2(Drawing.Size.Width, Drawing.Size.Height);
        return new Sprite(Drawing.Key, texture, source, size, Settings.Scale)
        {
            Offset = Region.Location,
            Pivot = Settings.Pivot ?? Drawing.Pivot,
            Border = Settings.Border,
            Outline = Settings.HasOutline ? OutlineTracer.Trace(this, Settings.Pivot ?? Drawing.Pivot) : [],
        };
    }
}
