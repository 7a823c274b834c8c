using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>
/// The outline in which something of the world can be touched. The pointer's events go to its object, unless a canvas in front
/// takes them.
/// </summary>
public abstract class Collider : Behaviour
{
    private static readonly List<Collider> Running = [];

    /// <summary>In the coordinates of the world.</summary>
    public Rect Bounds
    {
        get
        {
            var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
            var matrix = Object.WorldMatrix;
            foreach (var corner in Corners)
            {
                var point = Vector2.Transform(corner, matrix);
                (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
            }

            return Rect.Between(min, max);
        }
    }

    /// <summary>In the object's own coordinates, in order around the shape.</summary>
    protected abstract ReadOnlySpan<Vector2> Corners { get; }

    /// <summary>Where the object, or the group it belongs to, is drawn.</summary>
    private SortingPlace SortingPlace
    {
        get
        {
            SortingPlace? place = null;
            for (var current = Object; current is not null; current = current.Parent)
            {
                ref readonly var parts = ref current.DrawParts;
                place = parts.Group?.SortingPlace ?? place ?? parts.Visual?.SortingPlace;
            }

            return place ?? default;
        }
    }

    /// <summary>The topmost one at a place of the world.</summary>
    public static Collider? At(Vector2 world)
    {
        Collider? topmost = null;
        foreach (var collider in Running)
        {
            if (collider.Contains(world) && (topmost is null || collider.SortingPlace.CompareTo(topmost.SortingPlace) >= 0))
            {
                topmost = collider;
            }
        }

        return topmost;
    }

    /// <summary>Fills the list with all at a place of the world, the topmost first.</summary>
    public static void FindAt(Vector2 world, List<Collider> found)
    {
        found.Clear();
        foreach (var collider in Running)
        {
            if (collider.Contains(world))
            {
                Insert(collider, found);
            }
        }
    }

    /// <summary>Fills the list with all that touch a box in the world, the topmost first.</summary>
    public static void FindIn(Rect box, List<Collider> found)
    {
        found.Clear();
        foreach (var collider in Running)
        {
            if (collider.Touches(box))
            {
                Insert(collider, found);
            }
        }
    }

    public bool Contains(Vector2 world)
    {
        if (!IsAlive || !Matrix3x2.Invert(Object.WorldMatrix, out var toLocal))
        {
            return false;
        }

        var point = Vector2.Transform(world, toLocal);
        var corners = Corners;
        var isInside = false;
        for (int i = 0, before = corners.Length - 1; i < corners.Length; before = i++)
        {
            var (a, b) = (corners[i], corners[before]);
            if (a.Y > point.Y != b.Y > point.Y && point.X < a.X + ((b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y)))
            {
                isInside = !isInside;
            }
        }

        return isInside;
    }

    protected internal override void OnEnabled() => Running.Add(this);

    protected internal override void OnDisabled() => Running.Remove(this);

    private static void Insert(Collider collider, List<Collider> found)
    {
        var at = 0;
        while (at < found.Count && found[at].SortingPlace.CompareTo(collider.SortingPlace) > 0)
        {
            at++;
        }

        found.Insert(at, collider);
    }

    /// <summary>The box lies inside, or an edge runs through it.</summary>
    private bool Touches(Rect box)
    {
        if (Contains(box.Center))
        {
            return true;
        }

        var matrix = Object.WorldMatrix;
        var corners = Corners;
        for (int i = 0, before = corners.Length - 1; i < corners.Length && IsAlive; before = i++)
        {
            if (Crosses(Vector2.Transform(corners[before], matrix), Vector2.Transform(corners[i], matrix), box))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Whether a part of the line from <paramref name="a"/> to <paramref name="b"/> lies in the box.</summary>
    private static bool Crosses(Vector2 a, Vector2 b, Rect box)
    {
        var (enter, leave) = (0f, 1f);
        return Clip(a.X, b.X, box.X, box.X + box.Width, ref enter, ref leave)
            && Clip(a.Y, b.Y, box.Y, box.Y + box.Height, ref enter, ref leave);
    }

    /// <summary>Narrows the part of a line, from 0 to 1, to that between two bounds.</summary>
    private static bool Clip(float from, float to, float min, float max, ref float enter, ref float leave)
    {
        if (from == to)
        {
            return from >= min && from <= max;
        }

        var (first, second) = ((min - from) / (to - from), (max - from) / (to - from));
        enter = Math.Max(enter, Math.Min(first, second));
        leave = Math.Min(leave, Math.Max(first, second));
        return enter <= leave;
    }
}
