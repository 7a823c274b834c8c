using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>One piece of a cut-out character, such as its head or one of its mouths.</summary>
/// <param name="Name">"head", or "mouth-smile" where several share a place and one of them is shown.</param>
/// <param name="Parent">The part it hangs on, or none.</param>
/// <param name="Pivot">The joint it turns around, in design pixels from the figure's upper left corner.</param>
/// <param name="IsShown">Whether the figure wears it unless told otherwise.</param>
public sealed record FigurePart(string Name, string? Parent, Vector2 Pivot, bool IsShown, Sprite Sprite);
