namespace Brindlecourt;

/// <summary>The box in which a reward is shown.</summary>
public enum PresentBoxIconType
{
    None = 0,
    First = 1,
    Second = 2,
    Third = 3,
    Fourth = 4,
}
