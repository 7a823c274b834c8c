using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>One of many. Lengths are design pixels.</summary>
internal struct Particle
{
    public Sprite Sprite;
    public Vector2 Place;
    public Vector2 Speed;
    public float Angle;
    public float Spin;
    public float Size;
    public float Age;
    public float Life;
}
