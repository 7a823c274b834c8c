namespace Brindlecourt;

/// <summary>What a command answers when its turn comes.</summary>
[Flags]
public enum StoryProcessFlag
{
    /// <summary>It is not done, and stays first in the queue.</summary>
    Processing = 0,
    Finished = 1,

    /// <summary>The commands behind it wait for the next pass.</summary>
    BreakOnFinished = 2,

    /// <summary>Whatever was going through the commands is over: a tick, a tap or a skip.</summary>
    ReturnOnFinished = 4,
}
