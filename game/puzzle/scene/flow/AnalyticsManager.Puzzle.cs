/*
 * Reports played stages to analytics: each method here pairs a fixed event name with parameters
 * that the PuzzleScore puts together, and hands both to SendEvent.
 */
namespace Brindlecourt;

/// <summary>How a stage was played.</summary>
public sealed partial class AnalyticsManager
{
    public void SendFinishedPuzzleEvent(PuzzleScore puzzleScore, PuzzleAnalyticsInfo.FinishedType finishedType) =>
        SendEvent("finished_puzzle", puzzleScore.GetFinishedParameters(finishedType));

    public void SendFailedPuzzleEvent(PuzzleScore puzzleScore, bool isContinue) =>
        SendEvent("failed_puzzle", puzzleScore.GetFailedParameters(isContinue));

    /// <summary>
    /// The event's id, stage and life come from the caller and are passed through the score into
    /// the parameters.
    /// </summary>
    public void SendBalloonEventPuzzleEvent(
        PuzzleScore puzzleScore, string eventId, int eventStage, int eventLife, PuzzleAnalyticsInfo.FinishedType finishedType) =>
        SendEvent("balloon_event_puzzle", puzzleScore.GetBalloonEventParameters(eventId, eventStage, eventLife, finishedType));
}
