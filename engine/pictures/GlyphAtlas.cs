/*
 * Packs letter bitmaps side by side into square pages. Add asks FindShelf for a row with room,
 * which falls back on AddShelf for a new one, then writes the pixels there and marks that
 * rectangle as changed. Pages fill in list order, and the last shelf lies on the page in use,
 * which AddShelf relies on. Clear drops the shelves but keeps the pages, so rectangles handed out
 * before it no longer hold their letters.
 */
using System.Drawing;
using System.Runtime.InteropServices;

namespace Brindlecourt.Engine;

/// <summary>Textures that fill up with letters, in shelves as high as the letters on them.</summary>
internal sealed class GlyphAtlas
{
    private const int PageSize = 768;

    private readonly List<Texture> _pages = [];
    private readonly List<Shelf> _shelves = [];

    private sealed class Shelf(Texture page, int y, int height)
    {
        public readonly Texture Page = page;
        public readonly int Y = y;
        public readonly int Height = height;
        public int UsedWidth;
    }

    /// <summary>Adds white pixels of the given opacity and answers where they are.</summary>
    public (Texture Page, Rectangle Source) Add(ReadOnlySpan<byte> opacity, int width, int height)
    {
        var shelf = FindShelf(width, height);
        var source = new Rectangle(shelf.UsedWidth, shelf.Y, width, height);
        shelf.UsedWidth += width;

        var pixels = MemoryMarshal.Cast<byte, uint>(shelf.Page.Pixels.AsSpan());
        for (var y = 0; y < height; y++)
        {
            var row = pixels.Slice(((source.Y + y) * PageSize) + source.X, width);
            for (var x = 0; x < width; x++)
            {
                // The factor repeats the byte in all four parts, 0x80 becoming 0x80808080, which
                // is white premultiplied by its opacity.
                row[x] = opacity[(y * width) + x] * 0x01010101u;
            }
        }

        shelf.Page.MarkChanged(source);
        return (shelf.Page, source);
    }

    /// <summary>Makes room again. The textures stay the same, so that their copies on the graphics card do, too.</summary>
    public void Clear()
    {
        _shelves.Clear();
        foreach (var page in _pages)
        {
            Array.Clear(page.Pixels);
            page.MarkChanged(new Rectangle(0, 0, PageSize, PageSize));
        }
    }

    private Shelf FindShelf(int width, int height)
    {
        Shelf? best = null;
        foreach (var shelf in _shelves)
        {
            // The limit keeps low letters off high shelves: for a height of 20 it is 20 + 5 + 4 =
            // 29, so shelves of 20 to 28 will do. Each find lowers it, which leaves the lowest
            // fitting shelf.
            if (shelf.Height >= height && shelf.UsedWidth + width <= PageSize && shelf.Height < (best?.Height ?? height + (height / 4) + 4))
            {
                best = shelf;
            }
        }

        return best ?? AddShelf(height);
    }

    private Shelf AddShelf(int height)
    {
        var last = _shelves.Count > 0 ? _shelves[^1] : null;
        var page = last?.Page;
        var y = last is null ? 0 : last.Y + last.Height;
        if (page is null || y + height > PageSize)
        {
            // Without shelves, as after Clear, filling starts at the first page again, and
            // existing pages are used before another is made.
            var next = page is null ? 0 : _pages.IndexOf(page) + 1;
            if (next == _pages.Count)
            {
                _pages.Add(new Texture(PageSize, PageSize));
            }

            (page, y) = (_pages[next], 0);
        }

        _shelves.Add(new Shelf(page, y, height));
        return _shelves[^1];
    }
}
