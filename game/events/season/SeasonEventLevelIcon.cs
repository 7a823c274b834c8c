/*
 * Picks one of three sprites from the template by the level's icon type.
 */
namespace Brindlecourt;

/// <summary>The badge behind the number of a level.</summary>
public sealed class SeasonEventLevelIcon : Behaviour
{
    [FromTemplate] private Image _icon = null!;
    [FromTemplate] private Sprite _gold = null!;
    [FromTemplate] private Sprite _silver = null!;
    [FromTemplate] private Sprite _bronze = null!;

    /// <summary>
    /// Types other than Gold and Silver get bronze, so an unexpected value still shows a badge.
    /// </summary>
    public void UpdateIcon(SeasonEventLevelIconType type) => _icon.Sprite = type switch
    {
        SeasonEventLevelIconType.Gold => _gold,
        SeasonEventLevelIconType.Silver => _silver,
        _ => _bronze,
    };
}
