namespace Brindlecourt;

/// <summary>One of the ingredients that effects are mixed from, such as a ring or a handful of bits.</summary>
public sealed record PuzzleParticleLayer : ParticleSettings
{
    public PuzzleParticleLayer() => Seconds = 0.1f;

    public enum PaintType
    {
        /// <summary>Looks the same whatever breaks.</summary>
        Own,

        /// <summary>Takes the light colour of the material.</summary>
        Light,

        /// <summary>Goes from the light colour of the material to the deep one.</summary>
        Deep,

        /// <summary>Shows the bits of the material.</summary>
        Bits,
    }

    [field: FromTemplate]
    public string Name { get; init; } = null!;

    [field: FromTemplate]
    public PaintType Paint { get; init; }

    public PuzzleParticleLayer Of(ParticleMaterial material) => Paint switch
    {
        PaintType.Light => this with { Color = material.Light, EndColor = material.Light },
        PaintType.Deep => this with { Color = material.Light, EndColor = material.Deep },
        PaintType.Bits => this with { Sprites = material.Bits, Color = material.BitColor, EndColor = material.BitColor },
        _ => this,
    };
}
