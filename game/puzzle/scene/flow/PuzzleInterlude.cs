namespace Brindlecourt;

/// <summary>What can go on in a stage while the player has to wait.</summary>
[Flags]
public enum PuzzleInterlude
{
    None = 0,

    /// <summary>From the curtain to the first move.</summary>
    Start = 1,
    TurnEnd = 2,
    Shuffle = 4,

    /// <summary>A tutorial talks. While it asks for an action, the interlude is over.</summary>
    Tutorial = 8,

    /// <summary>The player is asked whether to leave, or has left.</summary>
    Retire = 16,

    /// <summary>The stage is lost, and the player is asked whether to go on.</summary>
    Continue = 32,

    /// <summary>The player is offered a tool.</summary>
    Purchase = 64,
}
