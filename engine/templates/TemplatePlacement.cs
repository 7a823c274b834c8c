/*
 * Applies the placement attributes of an Object, Include or Change element to its object. Apply
 * refuses unknown attributes before it changes anything, then sets activity, scale and turn.
 * PlaceArea handles objects that have or need an Area; the rest get a plain local position. Within
 * PlaceArea the anchors and pivot must be set first, because FillRoom works out size and shift
 * from them.
 */
using System.Numerics;
using System.Xml.Linq;

namespace Brindlecourt.Engine;

/// <summary>The attributes that every object of a template has: where it stands, how large it is and whether it is active.</summary>
internal static class TemplatePlacement
{
    private static readonly string[] AreaAttributes = ["size", "width", "height", "margin", "pivot", "anchor"];
    /// <summary>
    /// TemplateReader reads "name", "template" and "object"; they are listed here so that the check
    /// in Apply lets them pass.
    /// </summary>
    private static readonly string[] Attributes =
        [.. AreaAttributes, "name", "template", "object", "active", "place", "scale", "turn"];

    public static void Apply(SceneObject target, XElement element)
    {
        foreach (var attribute in element.Attributes())
        {
            if (!Attributes.Contains(attribute.Name.LocalName))
            {
                throw new ContentException(
                    attribute, $"An object has no '{attribute.Name}'. {Nearest.Advise(attribute.Name.LocalName, Attributes)}");
            }
        }

        // An absent attribute keeps the present value, so an Include or Change alters only what it
        // names.
        target.SetActive(Read(element, "active", target.IsActiveItself));
        target.LocalScale = Read(element, "scale", target.LocalScale);
        target.LocalAngle = Read(element, "turn", target.LocalAngle);
        var fillsScreen = element.Element(nameof(Canvas)) is not null;
        // One area attribute, or a Canvas element directly inside, is enough to make the object an
        // area. From then on "place" sets its anchored position rather than its local one.
        if (target.Area is not null || fillsScreen || element.Attributes().Any(attribute => AreaAttributes.Contains(attribute.Name.LocalName)))
        {
            PlaceArea(target, element, fillsScreen);
        }
        else
        {
            target.LocalPosition = Read(element, "place", target.LocalPosition);
        }
    }

    private static void PlaceArea(SceneObject target, XElement element, bool fillsScreen)
    {
        var area = target.GetOrAdd<Area>();
        var anchor = element.Attribute("anchor");
        if (anchor is not null || fillsScreen)
        {
            // An object with a Canvas spans its whole parent unless it names an anchor.
            var (min, max) = anchor is null ? (Vector2.Zero, Vector2.One) : ReadAnchor(anchor);
            area.SetAnchors(min, max);
        }

        // An uneven margin has shifted the place, and a new margin must not add to that.
        var keepsPlace = element.Name.LocalName != "Object" && element.Attribute("margin") is null;
        // An Object, or anything with a margin, starts from zero; an Include or Change without one
        // keeps its place.
        var place = Read(element, "place", keepsPlace ? area.AnchoredPosition : Vector2.Zero);
        area.Pivot = Read(element, "pivot", area.Pivot);
        var size = Read(element, "size", area.Size);
        // A single side wins over the pair: size="100 40" with width="120" gives 120 by 40.
        size = new Vector2(Read(element, "width", size.X), Read(element, "height", size.Y));
        // A Change that only moves an area must not resize it, so room is filled only when an
        // anchor, margin or Canvas asks for it. A written size rules it out.
        if (element.Attribute("size") is null && (anchor is not null || fillsScreen || element.Attribute("margin") is not null))
        {
            FillRoom(area, element, ref place, ref size);
        }

        area.Size = size;
        area.AnchoredPosition = place;
    }

    /// <summary>A side that is held at both ends and has no length of its own takes the room between them.</summary>
    private static void FillRoom(Area area, XElement element, ref Vector2 place, ref Vector2 size)
    {
        var (left, top, right, bottom) = element.Attribute("margin") is { } margin ? ReadMargin(margin) : default;
        // Anchors are fractions of the parent. From 0 to 1 in a parent 800 wide the room is 800;
        // with both at the same point it is 0, and the margins on that axis have no effect.
        var room = (area.AnchorMax - area.AnchorMin) * area.ParentRectangle.Size;
        if (room.X > 0f && element.Attribute("width") is null)
        {
            size.X = room.X - left - right;
            // Uneven margins shift the pivot. With room 800, left 20, right 60 and pivot 0.5, the
            // width is 720 and the place moves by 10 - 30 = -20.
            place.X += (left * (1f - area.Pivot.X)) - (right * area.Pivot.X);
        }

        if (room.Y > 0f && element.Attribute("height") is null)
        {
            size.Y = room.Y - top - bottom;
            // Y grows upwards, so the bottom margin pushes up and the top one down: bottom 30, top
            // 10 and pivot 0.5 move the place by 15 - 5 = 10.
            place.Y += (bottom * (1f - area.Pivot.Y)) - (top * area.Pivot.Y);
        }
    }

    private static (Vector2 Min, Vector2 Max) ReadAnchor(XAttribute attribute)
    {
        // Both axes start in the middle and each word changes only its own, so "top" gives (0.5,
        // 1) and "left high" spans the height at X 0. If two words set the same axis, the later
        // one wins.
        var (min, max) = (new Vector2(0.5f), new Vector2(0.5f));
        foreach (var word in attribute.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            switch (word)
            {
                case "left":
                    min.X = max.X = 0f;
                    break;
                case "right":
                    min.X = max.X = 1f;
                    break;
                case "bottom":
                    min.Y = max.Y = 0f;
                    break;
                case "top":
                    min.Y = max.Y = 1f;
                    break;
                case "wide":
                    (min.X, max.X) = (0f, 1f);
                    break;
                case "high":
                    (min.Y, max.Y) = (0f, 1f);
                    break;
                case "full":
                    (min, max) = (Vector2.Zero, Vector2.One);
                    break;
                case "center":
                    break;
                default:
                    throw new ContentException(
                        attribute, $"'{word}' is no anchor. Known are left, right, top, bottom, center, wide, high and full.");
            }
        }

        return (min, max);
    }

    /// <summary>
    /// Numbers are separated by spaces: "10" holds for all sides, and any count but one or four is
    /// refused.
    /// </summary>
    private static (float Left, float Top, float Right, float Bottom) ReadMargin(XAttribute attribute) =>
        FieldReader.ReadNumbers(attribute) switch
        {
            [var all] => (all, all, all, all),
            [var left, var top, var right, var bottom] => (left, top, right, bottom),
            _ => throw new ContentException(attribute, "Write one margin for all sides, or the left, top, right and bottom one."),
        };

    private static T Read<T>(XElement element, string name, T otherwise) =>
        element.Attribute(name) is { } attribute ? FieldReader.ReadPlain<T>(attribute) : otherwise;
}
