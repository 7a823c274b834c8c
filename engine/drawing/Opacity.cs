namespace Brindlecourt.Engine;

/// <summary>Fades everything below its object, and can let the pointer through it.</summary>
public sealed class Opacity : Behaviour, IColored
{
    [FromTemplate] private float _alpha = 1f;
    [FromTemplate] private bool _takesPointer = true;

    public float Alpha
    {
        get => _alpha;
        set => _alpha = value;
    }

    /// <summary>False lets the pointer pass through the whole tree, which then cannot be tapped.</summary>
    public bool TakesPointer
    {
        get => _takesPointer;
        set => _takesPointer = value;
    }

    Color IColored.Color
    {
        get => Color.White.WithAlpha(_alpha);
        set => _alpha = value.A;
    }
}
