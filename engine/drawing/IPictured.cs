namespace Brindlecourt.Engine;

/// <summary>Something whose picture animations can change.</summary>
public interface IPictured
{
    Sprite? Sprite { get; set; }
}
