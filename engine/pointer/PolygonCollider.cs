using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>Any outline that can be touched, in the object's own coordinates.</summary>
public sealed class PolygonCollider : Collider
{
    [FromTemplate] private Vector2[] _points = [];

    public Vector2[] Points
    {
        get => _points;
        set => _points = value;
    }

    protected override ReadOnlySpan<Vector2> Corners => _points;
}
