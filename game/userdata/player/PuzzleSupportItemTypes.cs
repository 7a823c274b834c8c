namespace Brindlecourt;

/// <summary>What a player takes along into a stage. The names are part of save keys.</summary>
[Flags]
public enum PuzzleSupportItemTypes
{
    /// <summary>Medium bombs.</summary>
    SupportItem1 = 1,

    /// <summary>A one-colour eraser.</summary>
    SupportItem2 = 2,

    /// <summary>A large bomb and a one-colour eraser.</summary>
    SupportItem3 = 4,
}
