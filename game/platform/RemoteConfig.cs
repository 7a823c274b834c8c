namespace Brindlecourt;

/// <summary>Values that the makers could tune from afar. Ask each time: they may change while the game runs.</summary>
public static class RemoteConfig
{
    /// <summary>An advertisement is shown after every this many cleared stages.</summary>
    public static int AD_INTERSTITIAL_PUZZLE_STAGE_CYCLE { get; set; } = 10000;

    public static bool PUZZLE_AD_FLAG { get; set; } = true;
}
