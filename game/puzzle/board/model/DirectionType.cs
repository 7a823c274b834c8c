namespace Brindlecourt;

/// <summary>The four ways out of a cell. Searches try them in this order, so the order decides what is found first.</summary>
public enum DirectionType
{
    Top,
    Bottom,
    Left,
    Right,
}
