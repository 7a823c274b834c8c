using System.Drawing;
using System.Numerics;
using Brindlecourt.Engine;

namespace Brindlecourt.Pictures;

/// <summary>One picture to be rendered: a whole file, or one part of a figure.</summary>
/// <param name="Key">The sprite's name.</param>
/// <param name="Markup">A complete SVG document.</param>
/// <param name="Size">In design pixels.</param>
/// <param name="Pivot">Where the sprite's pivot is unless the settings say otherwise.</param>
public sealed record Drawing(string Key, string Markup, Size Size, Vector2 Pivot, string File, int Line)
{
    public bool IsWorn { get; private init; }

    /// <summary>Only the soft shadow of what is drawn, which reaches beyond it.</summary>
    public bool IsShadow { get; private init; }

    /// <summary>The empty edge around what is drawn, in design pixels.</summary>
    public int Margin => IsShadow ? SoftShadow.Reach : 0;

    public Drawing WornCopy() => this with { Key = Key + WornPicture.Ending, IsWorn = true };

    public Drawing ShadowCopy() => this with
    {
        Key = Key + Sprite.ShadowEnding,
        Size = Size + new Size(2 * SoftShadow.Reach, 2 * SoftShadow.Reach),
        IsShadow = true,
    };
}
