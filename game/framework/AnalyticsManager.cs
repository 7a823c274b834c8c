namespace Brindlecourt;

/// <summary>Tells the makers what is played, read and spent, and keeps the player's play time.</summary>
public sealed class AnalyticsManager
{
    public const string RESOURCE_EVENT_TIMING_PUZZLE_KILL = "puzzle_killed";

    public static AnalyticsManager Instance { get; } = new();

    public void SendUseResourceEvent(string itemId, int itemCount, string timing) =>
        Log.Info($"received_resources: used {itemCount} {itemId}, {timing}");
}
