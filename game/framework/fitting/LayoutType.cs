namespace Brindlecourt;

/// <summary>On which side of its object a number stands.</summary>
public enum LayoutType
{
    Center,
    Left,
    Right,
}
