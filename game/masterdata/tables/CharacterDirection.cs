namespace Brindlecourt;

/// <summary>Where a figure of a story looks.</summary>
public enum CharacterDirection
{
    Side = 0,
    Front = 1,
    SideUp = 2,
    SideDown = 3,
    FrontUp = 4,
    FrontDown = 5,
}
