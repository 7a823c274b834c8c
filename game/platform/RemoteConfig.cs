namespace Brindlecourt;

/// <summary>Values that the makers could tune from afar. Ask each time: they may change while the game runs.</summary>
public static class RemoteConfig
{
    /// <summary>An advertisement is shown after every this many cleared stages.</summary>
    public static int AD_INTERSTITIAL_PUZZLE_STAGE_CYCLE
    {
        get => ThisRun.AD_INTERSTITIAL_PUZZLE_STAGE_CYCLE;
        set => ThisRun.AD_INTERSTITIAL_PUZZLE_STAGE_CYCLE = value;
    }

    public static bool PUZZLE_AD_FLAG { get => ThisRun.PUZZLE_AD_FLAG; set => ThisRun.PUZZLE_AD_FLAG = value; }

    private static RunValues ThisRun => RunState.Of<RunValues>();

    private sealed class RunValues
    {
        public int AD_INTERSTITIAL_PUZZLE_STAGE_CYCLE { get; set; } = 10000;

        public bool PUZZLE_AD_FLAG { get; set; } = true;
    }
}
