using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>Is touched in the shape of the picture beside it, which must be packed with its outline.</summary>
public sealed class SpriteCollider : Collider
{
    [FromTemplate] private SpriteRenderer _renderer = null!;

    protected override ReadOnlySpan<Vector2> Corners => _renderer.Sprite?.Outline;
}
