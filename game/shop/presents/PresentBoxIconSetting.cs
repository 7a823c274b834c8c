/*
 * Maps a present box type to one of four sprites that the template fills in.
 */
namespace Brindlecourt;

/// <summary>The four boxes, from the plainest to the richest.</summary>
public sealed class PresentBoxIconSetting
{
    [FromTemplate] private Sprite _first = null!;
    [FromTemplate] private Sprite _second = null!;
    [FromTemplate] private Sprite _third = null!;
    [FromTemplate] private Sprite _fourth = null!;

    /// <summary>
    /// First has no case of its own: it and any undefined value take the default arm.
    /// </summary>
    public Sprite SpriteByType(PresentBoxIconType type) => type switch
    {
        PresentBoxIconType.Second => _second,
        PresentBoxIconType.Third => _third,
        PresentBoxIconType.Fourth => _fourth,
        _ => _first,
    };
}
