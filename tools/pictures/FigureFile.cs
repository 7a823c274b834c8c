using System.Numerics;
using System.Xml.Linq;
using Brindlecourt.Engine;

namespace Brindlecourt.Pictures;

/// <summary>
/// A drawing whose top-level groups have joints: each group becomes a picture of its own, and all together a figure.
/// </summary>
public sealed class FigureFile
{
    private readonly SvgFile _svg;
    private readonly List<XElement> _definitions;
    private readonly List<XElement> _groups;

    private FigureFile(SvgFile svg, List<XElement> groups)
    {
        _svg = svg;
        _definitions = svg.Root.Elements().Where(element => element.Name.LocalName == "defs").ToList();
        _groups = groups;
        foreach (var group in groups)
        {
            Check(group);
        }
    }

    public static FigureFile? From(SvgFile svg)
    {
        var groups = svg.Root.Elements().Where(element => element.Name.LocalName is not ("defs" or "title" or "desc")).ToList();
        return groups.Any(group => group.Attribute("data-pivot") != null) ? new FigureFile(svg, groups) : null;
    }

    public IEnumerable<Drawing> Drawings() => _groups.Select(group =>
    {
        var shown = new XElement(group);
        shown.SetAttributeValue("display", null);
        return _svg.ToDrawing(SpriteKey(group), new XElement(_svg.Root.Name, _svg.Root.Attributes(), _definitions, shown), group);
    });

    public Figure ToFigure(IReadOnlyDictionary<string, Sprite> sprites) => new(_svg.Key, _groups.Select(group =>
    {
        var pivot = _svg.ReadNumbers(group, "data-pivot", 2);
        return new FigurePart(
            Name(group),
            Parent(group),
            new Vector2(pivot[0] - _svg.Box.X, pivot[1] - _svg.Box.Y),
            (string?)group.Attribute("display") != "none",
            sprites[SpriteKey(group)]);
    }).ToArray());

    private void Check(XElement group)
    {
        _svg.CheckReferences(_definitions.Append(group));
        _svg.ReadNumbers(group, "data-pivot", 2);
        if (_groups.First(other => Name(other) == Name(group)) != group || Name(group).Length == 0)
        {
            _svg.Refuse(group, "Every part of a figure needs an id of its own.");
        }

        if (Parent(group) is { } parent && !_groups.Any(other => Name(other) == parent))
        {
            _svg.Refuse(group, $"There is no part '{parent}' to hang on. {Nearest.Advise(parent, _groups.Select(Name))}");
        }
    }

    private string SpriteKey(XElement group) => $"{_svg.Key}/{Name(group)}";

    private static string Name(XElement group) => (string?)group.Attribute("id") ?? "";

    private static string? Parent(XElement group) => (string?)group.Attribute("data-parent");
}
