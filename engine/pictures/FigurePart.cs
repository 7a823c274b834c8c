using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>
/// One piece of a cut-out character, such as its head or one of its mouths. All places are in design pixels from the point
/// on which the figure stands; y points up.
/// </summary>
/// <param name="Name">"head", or "mouth-smile" where several share a joint and one of them is shown.</param>
/// <param name="Parent">The joint it hangs on, or none.</param>
/// <param name="Pivot">The point it turns around.</param>
/// <param name="IsShown">Whether the figure wears it unless told otherwise.</param>
/// <param name="Sprite">Lies in its place when its pivot stands on the figure's.</param>
public sealed record FigurePart(string Name, string? Parent, Vector2 Pivot, bool IsShown, Sprite Sprite)
{
    /// <summary>What it shares with its variants: "mouth".</summary>
    public string Joint { get; } = Name.Split('-')[0];
}
