namespace Brindlecourt.Engine;

/// <summary>Something whose colour animations and tweens can change.</summary>
public interface IColored
{
    Color Color { get; set; }
}
