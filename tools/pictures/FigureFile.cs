/*
 * Splits one drawing into a picture per top-level group and describes how the parts hang together.
 * From decides whether a drawing is a figure at all; the constructor then checks every group and
 * finds the foot. Drawings gives the pictures, and once these are sprites, ToFigure joins them
 * again under the same SpriteKey, with joints measured from the foot.
 */
using System.Drawing;
using System.Numerics;
using System.Xml.Linq;
using Brindlecourt.Engine;

namespace Brindlecourt.Pictures;

/// <summary>
/// A drawing whose top-level groups have joints: each group becomes a picture of its own, and all together a figure. It
/// stands on the joint of its first group that hangs on no other, in the middle of the drawing.
/// </summary>
public sealed class FigureFile
{
    private const int Overhang = 20;

    private readonly SvgFile _svg;
    private readonly List<XElement> _definitions;
    private readonly List<XElement> _groups;
    private readonly Vector2 _foot;

    private FigureFile(SvgFile svg, List<XElement> groups)
    {
        _svg = svg;
        _definitions = svg.Root.Elements().Where(element => element.Name.LocalName == "defs").ToList();
        _groups = groups;
        foreach (var group in groups)
        {
            Check(group);
        }

        _foot = new Vector2(svg.Box.X + (svg.Box.Width / 2f), ReadJoint(groups.Find(group => Parent(group) == null) ?? groups[0]).Y);
    }

    public static FigureFile? From(SvgFile svg)
    {
        // One group with a joint is enough to make a figure, so the constructor never gets an
        // empty list.
        var groups = svg.Root.Elements().Where(element => element.Name.LocalName is not ("defs" or "title" or "desc")).ToList();
        return groups.Any(group => group.Attribute("data-pivot") != null) ? new FigureFile(svg, groups) : null;
    }

    public IEnumerable<Drawing> Drawings()
    {
        // Nothing hides behind the edge of the drawing once the parts move.
        var box = Rectangle.Inflate(_svg.Box, Overhang, Overhang);
        // All parts share this frame, and with it one size and pivot. LINQ to XML copies
        // attributes and elements that already have a parent, so frame and definitions can go into
        // each document.
        XAttribute[] frame =
        [
            new("width", box.Width), new("height", box.Height), new("viewBox", $"{box.X} {box.Y} {box.Width} {box.Height}"),
        ];
        foreach (var group in _groups)
        {
            // A copy, because ToFigure still reads 'display' from the group itself.
            var shown = new XElement(group);
            shown.SetAttributeValue("display", null);
            // The pivot is measured from below: with a drawing from 0 to 200 and the foot at 200,
            // the frame ends at 220 and is 240 high, which gives 20 / 240.
            yield return _svg.ToDrawing(SpriteKey(group), new XElement(_svg.Root.Name, frame, _definitions, shown), group) with
            {
                Size = box.Size,
                Pivot = new Vector2(0.5f, (box.Bottom - _foot.Y) / box.Height),
            };
        }
    }

    /// <summary>
    /// SVG counts y downwards and the figure upwards: foot (50, 200) and joint (60, 120) give (10,
    /// 80).
    /// </summary>
    public Figure ToFigure(IReadOnlyDictionary<string, Sprite> sprites) => new(_svg.Key, _groups.Select(group => new FigurePart(
        Name(group),
        Parent(group),
        (ReadJoint(group) - _foot) * new Vector2(1f, -1f),
        (string?)group.Attribute("display") != "none",
        sprites[SpriteKey(group)])).ToArray());

    private void Check(XElement group)
    {
        _svg.CheckReferences(_definitions.Append(group));
        ReadJoint(group);
        if (_groups.First(other => Name(other) == Name(group)) != group || Name(group).Length == 0)
        {
            _svg.Refuse(group, "Every part of a figure needs an id of its own.");
        }

        // Somebody who follows the parents from here on must come to an end.
        var above = group;
        // A chain without a loop has no more links than there are groups. Past that, or at an
        // unknown parent, above becomes null and the group is refused.
        for (var steps = 0; above != null && Parent(above) is { } parent; steps++)
        {
            above = steps > _groups.Count ? null : _groups.Find(other => Name(other) == parent);
        }

        if (above == null)
        {
            _svg.Refuse(group, $"There is no part '{Parent(group)}' to hang on, or it hangs on this one. {Nearest.Advise(Parent(group)!, _groups.Select(Name))}");
        }
    }

    private Vector2 ReadJoint(XElement group)
    {
        var joint = _svg.ReadNumbers(group, "data-pivot", 2);
        return new Vector2(joint[0], joint[1]);
    }

    private string SpriteKey(XElement group) => $"{_svg.Key}/{Name(group)}";

    private static string Name(XElement group) => (string?)group.Attribute("id") ?? "";

    private static string? Parent(XElement group) => (string?)group.Attribute("data-parent");
}
