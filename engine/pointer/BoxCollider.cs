using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>A rectangle that can be touched, in the object's own coordinates.</summary>
public sealed class BoxCollider : Collider
{
    private readonly Vector2[] _corners = new Vector2[4];

    [FromTemplate] private Vector2 _center;
    [FromTemplate] private Vector2 _size = Vector2.One;

    public Vector2 Center
    {
        get => _center;
        set => _center = value;
    }

    public Vector2 Size
    {
        get => _size;
        set => _size = value;
    }

    protected override ReadOnlySpan<Vector2> Corners
    {
        get
        {
            var half = _size / 2f;
            _corners[0] = _center - half;
            _corners[1] = _center + new Vector2(half.X, -half.Y);
            _corners[2] = _center + half;
            _corners[3] = _center + new Vector2(-half.X, half.Y);
            return _corners;
        }
    }
}
