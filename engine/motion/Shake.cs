using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>Jolts an object to and fro around its place, less and less, and leaves it where it was.</summary>
internal sealed class Shake(SceneObject owner, float strength, int jolts, float seconds) : Tween(owner, seconds)
{
    private readonly Vector2[] _offsets = new Vector2[jolts + 1];
    private Vector2 _place;

    private protected override void Begin()
    {
        _place = Owner.LocalPosition;
        var angle = Chance.Range(0f, MathF.Tau);
        for (var i = 1; i < jolts; i++)
        {
            // Roughly to the opposite side each time, or it would look like wandering.
            angle += MathF.PI + Chance.Range(-MathF.PI / 4f, MathF.PI / 4f);
            var (sin, cos) = MathF.SinCos(angle);
            _offsets[i] = new Vector2(cos, sin) * strength * (1f - (i / (float)jolts));
        }
    }

    private protected override void Show(float progress)
    {
        var jolt = Math.Clamp(progress, 0f, 1f) * jolts;
        var index = Math.Min((int)jolt, jolts - 1);
        Owner.LocalPosition = _place + Vector2.Lerp(_offsets[index], _offsets[index + 1], jolt - index);
    }
}
