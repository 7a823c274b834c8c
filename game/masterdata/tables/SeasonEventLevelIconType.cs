namespace Brindlecourt;

/// <summary>The medal of a season level.</summary>
public enum SeasonEventLevelIconType
{
    Bronze = 0,
    Silver = 1,
    Gold = 2,
}
