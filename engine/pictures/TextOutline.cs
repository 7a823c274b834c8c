namespace Brindlecourt.Engine;

/// <summary>The line around letters, in design pixels.</summary>
/// <param name="Width">How far it reaches beyond the letters.</param>
/// <param name="Drop">How far below a copy of it is drawn first, as the thickness of the letters.</param>
public readonly record struct TextOutline(Color Color, float Width, float Drop = 0f);
