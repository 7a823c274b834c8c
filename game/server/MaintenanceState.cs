namespace Brindlecourt;

/// <summary>What the server has closed for a while.</summary>
public static class MaintenanceState
{
    public static bool EnableIap { get; set; } = true;
}
