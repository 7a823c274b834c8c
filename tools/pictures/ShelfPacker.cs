/*
 * Arranges rectangles in rows on a page no larger than MaxSide each way. The public Pack sorts
 * them once, tries 64 page widths with the private Pack, and keeps the page with the smallest
 * area.
 */
using System.Drawing;

namespace Brindlecourt.Pictures;

/// <summary>Places rectangles on one page in shelves, the tallest first, and finds the page that wastes least.</summary>
public static class ShelfPacker
{
    /// <summary>
    /// In pixels, for width and height alike.
    /// </summary>
    public const int MaxSide = 4096;

    /// <summary>Answers the place of each rectangle in the given order.</summary>
    public static (Size Page, Point[] Places) Pack(IReadOnlyList<Size> sizes)
    {
        // Sorts indices instead of sizes, so that places can be answered in the caller's order.
        var order = Enumerable.Range(0, sizes.Count).OrderByDescending(i => sizes[i].Height).ThenByDescending(i => sizes[i].Width).ToArray();
        var widest = sizes.Max(size => size.Width);
        // With a widest rectangle of 1000 the widths run from 1000 over 1048 to 4047. An empty
        // list, or one that is too high at each width, makes this method throw.
        return Enumerable.Range(0, 64)
            .Select(step => widest + (step * (MaxSide - widest) / 64))
            .Select(width => Pack(sizes, order, width))
            .Where(result => result.Page.Height <= MaxSide)
            .MinBy(result => result.Page.Width * result.Page.Height);
    }

    private static (Size Page, Point[] Places) Pack(IReadOnlyList<Size> sizes, int[] order, int width)
    {
        var places = new Point[sizes.Count];
        var (x, y, shelfHeight, usedWidth) = (0, 0, 0, 0);
        foreach (var i in order)
        {
            // A full shelf is closed. Its first rectangle was its tallest, so the next shelf can
            // start right below that.
            if (x + sizes[i].Width > width)
            {
                (x, y, shelfHeight) = (0, y + shelfHeight, 0);
            }

            places[i] = new Point(x, y);
            x += sizes[i].Width;
            usedWidth = Math.Max(usedWidth, x);
            shelfHeight = Math.Max(shelfHeight, sizes[i].Height);
        }

        return (new Size(usedWidth, y + shelfHeight), places);
    }
}
