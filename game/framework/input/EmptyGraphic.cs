namespace Brindlecourt;

/// <summary>A transparent area that can be touched.</summary>
public sealed class EmptyGraphic : TouchSurface;
