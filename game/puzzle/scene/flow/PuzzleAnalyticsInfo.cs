namespace Brindlecourt;

/// <summary>What the makers hear of a play.</summary>
public sealed class PuzzleAnalyticsInfo
{
    public enum FinishedType
    {
        Failure,
        Success,

        /// <summary>The player wanted to leave and stayed.</summary>
        Interruption,
    }
}
