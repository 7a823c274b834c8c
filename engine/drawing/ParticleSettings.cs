using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>
/// One kind of particles in numbers. Lengths are design pixels, angles degrees against the clock from the right. A pair is a
/// range from which chance takes a value for each particle; a curve runs over a particle's life, from 0 to 1.
/// </summary>
public record ParticleSettings
{
    /// <summary>Each particle takes one of them.</summary>
    [field: FromTemplate]
    public Sprite[] Sprites { get; init; } = [];

    /// <summary>How long particles are made, or how long one pass of a loop lasts.</summary>
    [field: FromTemplate]
    public float Seconds { get; init; } = 1f;

    [field: FromTemplate]
    public bool Loops { get; init; }

    /// <summary>Before the first particle.</summary>
    [field: FromTemplate]
    public float Delay { get; init; }

    /// <summary>How many come at once at the beginning of each pass.</summary>
    [field: FromTemplate]
    public int Burst { get; init; }

    /// <summary>How many come in a second besides.</summary>
    [field: FromTemplate]
    public float Rate { get; init; }

    /// <summary>In seconds.</summary>
    [field: FromTemplate]
    public Vector2 Life { get; init; } = new(0.5f);

    /// <summary>They begin anywhere in an area of this size.</summary>
    [field: FromTemplate]
    public Vector2 Area { get; init; }

    [field: FromTemplate]
    public Vector2 Direction { get; init; } = new(0f, 360f);

    /// <summary>In a second.</summary>
    [field: FromTemplate]
    public Vector2 Speed { get; init; }

    /// <summary>What the speed gains in a second, to the right and upwards.</summary>
    [field: FromTemplate]
    public Vector2 Gravity { get; init; }

    /// <summary>How quickly the air stops them: 1 leaves about a third of the speed after a second.</summary>
    [field: FromTemplate]
    public float Drag { get; init; }

    /// <summary>The angle at the beginning.</summary>
    [field: FromTemplate]
    public Vector2 Turn { get; init; }

    /// <summary>Whether the angle counts from the direction in which a particle sets out, as for a streak.</summary>
    [field: FromTemplate]
    public bool FacesFlight { get; init; }

    /// <summary>The turn of a second.</summary>
    [field: FromTemplate]
    public Vector2 Spin { get; init; }

    /// <summary>1 is the picture's own size.</summary>
    [field: FromTemplate]
    public Vector2 Size { get; init; } = Vector2.One;

    [field: FromTemplate]
    public Curve SizeOverLife { get; init; } = new([new(0f, 1f, 0f, 0f)]);

    [field: FromTemplate]
    public Color Color { get; init; } = Color.White;

    /// <summary>What the colour has become at the end.</summary>
    [field: FromTemplate]
    public Color EndColor { get; init; } = Color.White;

    [field: FromTemplate]
    public Curve AlphaOverLife { get; init; } = new([new(0f, 1f, 0f, 0f), new(0.6f, 1f, 0f, 0f), new(1f, 0f, 0f, 0f)]);

    /// <summary>Adds their light to what lies below.</summary>
    [field: FromTemplate]
    public bool IsAdditive { get; init; }

    /// <summary>Whether they stay behind when the object moves on.</summary>
    [field: FromTemplate]
    public bool StaysBehind { get; init; }
}
