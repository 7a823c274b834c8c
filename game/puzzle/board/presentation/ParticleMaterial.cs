namespace Brindlecourt;

/// <summary>What something breaks into: the colours of its sparks and the pictures of its bits.</summary>
public sealed class ParticleMaterial
{
    [FromTemplate] private string _name = null!;
    [FromTemplate] private Color _light = Color.White;
    [FromTemplate] private Color _deep = Color.White;
    [FromTemplate] private Sprite[] _bits = [];
    [FromTemplate] private Color _bitColor = Color.White;

    /// <summary>A colour of pieces, a kind of piece, or what things are made of.</summary>
    public string Name => _name;

    public Color Light => _light;

    public Color Deep => _deep;

    public Sprite[] Bits => _bits;

    /// <summary>For pictures that are drawn in white and shared.</summary>
    public Color BitColor => _bitColor;
}
