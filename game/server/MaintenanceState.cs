namespace Brindlecourt;

/// <summary>What the server has closed for a while.</summary>
public static class MaintenanceState
{
    public static bool EnableIap { get => ThisRun.EnableIap; set => ThisRun.EnableIap = value; }

    private static RunValues ThisRun => RunState.Of<RunValues>();

    private sealed class RunValues
    {
        public bool EnableIap { get; set; } = true;
    }
}
