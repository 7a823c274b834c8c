namespace Brindlecourt;

/// <summary>The times of a story, in seconds. A text speed is the time from one letter to the next.</summary>
public static class StoryConstants
{
    public const float TextSpeedLow = 0.5f;
    public const float TextSpeedMiddle = 0.015f;
    public const float TextSpeedHigh = 0.01f;
    public const float BgmFadeOutDuration = 1f;
}
