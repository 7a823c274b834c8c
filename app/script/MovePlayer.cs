using System.Collections;
using System.Numerics;
using Brindlecourt.Stages;

namespace Brindlecourt.App;

/// <summary>Plays a stage with the finger, as a sensible person would, and does what the lessons ask.</summary>
internal static class MovePlayer
{
    private const float SwapSeconds = 0.15f;

    /// <param name="moves">
    /// As many, or fewer when the stage is over before. With 0 it only follows a lesson, and waits until a move could be made.
    /// </param>
    public static IEnumerator Play(int moves)
    {
        var isDone = false;
        while (!isDone && World.Find<PuzzlePresenter>() is { } presenter && !IsOver(presenter))
        {
            yield return null;
            if (World.Find<PuzzleTutorialView>()?.TapTarget is { } target)
            {
                var pixel = Camera.WorldToScreen(null, target.Position);
                yield return Finger.Drag(pixel, pixel, SwapSeconds);
            }
            else if (FindMove(presenter) is { } move)
            {
                var isAsked = moves > 0 || World.Find<PuzzleTutorialPresenter>()!.RequestedMove is not null;
                yield return isAsked ? Do(World.Find<PuzzleStage>()!, move) : null;
                isDone = !isAsked || --moves == 0;
            }
        }
    }

    public static IEnumerator Do(PuzzleStage stage, PuzzleHintInfo move)
    {
        var from = move.TriggerPiecePosition;
        if (move.IsSwap)
        {
            var to = DirectionTypeUtility.GetAdvancedVector2Int(from, move.TriggerMoveDirectionType, 1);
            yield return Finger.Drag(PlaceOf(stage, from), PlaceOf(stage, to), SwapSeconds);
        }
        else
        {
            // The first tap selects the bomb.
            yield return Tap(stage, from);
            yield return Tap(stage, from);
        }
    }

    public static IEnumerator Tap(PuzzleStage stage, Vector2Int cell) => Finger.Drag(PlaceOf(stage, cell), PlaceOf(stage, cell), SwapSeconds);

    /// <summary>Asked once a frame. It answers with the lesson's move or the best one, as soon as the board has come to rest.</summary>
    public static PuzzleHintInfo? FindMove(PuzzlePresenter presenter) =>
        presenter.Operability.CanOperate && World.Find<PuzzleStage>() is { IsAtRest: true } stage
            ? World.Find<PuzzleTutorialPresenter>()!.RequestedMove ?? new StagePlayer(stage).Choose()
            : null;

    private static bool IsOver(PuzzlePresenter presenter) =>
        PuzzlePresenter.CurrentState == PuzzlePresenter.State.Cleared || presenter.Operability.IsIn(PuzzleInterlude.Continue);

    private static Vector2 PlaceOf(PuzzleStage stage, Vector2Int position) =>
        Camera.WorldToScreen(null, stage.SlotSet.SlotPositionToWorldPosition(position));
}
