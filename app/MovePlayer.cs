using System.Collections;
using System.Numerics;
using Brindlecourt.Stages;

namespace Brindlecourt.App;

/// <summary>Plays a stage with the finger, as a sensible person would, and does what the lessons ask.</summary>
internal static class MovePlayer
{
    private const float SwapSeconds = 0.15f;

    /// <summary>The board looks at itself in its first frames of rest, and may go on.</summary>
    private const int FramesOfRest = 3;

    /// <param name="moves">As many, or fewer when the stage is over before.</param>
    public static IEnumerator Play(int moves)
    {
        var restingFrames = 0;
        while (moves > 0 && World.Find<PuzzlePresenter>() is { } presenter && !IsOver(presenter))
        {
            yield return null;
            var stage = World.Find<PuzzleStage>();
            restingFrames = stage != null && presenter.Operability.CanOperate && !stage.IsWorking() ? restingFrames + 1 : 0;
            var tutorial = World.Find<PuzzleTutorialPresenter>()!;
            if (World.Find<PuzzleTutorialView>()?.TapTarget is { } target)
            {
                var pixel = Camera.WorldToScreen(null, target.Position);
                yield return Finger.Drag(pixel, pixel, SwapSeconds);
            }
            else if (restingFrames >= FramesOfRest && (tutorial.RequestedMove ?? new StagePlayer(stage!).Choose()) is { } move)
            {
                yield return Do(stage!, move);
                moves--;
                restingFrames = 0;
            }
        }
    }

    private static bool IsOver(PuzzlePresenter presenter) =>
        PuzzlePresenter.CurrentState == PuzzlePresenter.State.Cleared || presenter.Operability.IsIn(PuzzleInterlude.Continue);

    private static IEnumerator Do(PuzzleStage stage, PuzzleHintInfo move)
    {
        var from = PlaceOf(stage, move.TriggerPiecePosition);
        if (move.IsSwap)
        {
            var to = DirectionTypeUtility.GetAdvancedVector2Int(move.TriggerPiecePosition, move.TriggerMoveDirectionType, 1);
            yield return Finger.Drag(from, PlaceOf(stage, to), SwapSeconds);
        }
        else
        {
            // The first tap selects the bomb.
            yield return Finger.Drag(from, from, SwapSeconds);
            yield return Finger.Drag(from, from, SwapSeconds);
        }
    }

    private static Vector2 PlaceOf(PuzzleStage stage, Vector2Int position) =>
        Camera.WorldToScreen(null, stage.SlotSet.SlotPositionToWorldPosition(position));
}
