namespace Brindlecourt;

/// <summary>Marks pieces that a one-colour eraser can be swapped with.</summary>
public interface IPuzzleOneColorEraserTarget;
