/*
 * Runs the balloons' step at the end of a turn. PlayProcess first changes the cells at once:
 * CheckRisingPieceSlot swaps a balloon up or takes it off the board, then CreateNewRisingPiece
 * fills entry cells. Only afterwards do tweens bring the pieces to where the cells already have
 * them, and Arrive releases the leavers and ends the step. The two lists carry the result from the
 * first half to the second, so they are emptied at each start.
 */
using static Brindlecourt.PuzzlePieceType;

namespace Brindlecourt;

/// <summary>
/// The balloons of a board. Each changes places with the piece above it, or leaves at the top; new ones push in from below. What
/// leaves this way counts for nothing.
/// </summary>
public sealed class PuzzleRisingPieceSet(PuzzleStage stage, PuzzlePieceSpawnSetting spawnSetting, Action callback)
    : PuzzleTurnEndProcessor(stage, callback)
{
    /// <summary>The cells that get another piece in this turn.</summary>
    private readonly List<PuzzleSlot> _targetSlotList = [];

    private readonly List<(PuzzlePiece Piece, DirectionType Direction)> _vanishPieceList = [];

    public override bool ExistProcess() => _stage.SlotSet.GetSlotList(RisingPiece).Count > 0 || GetAppearNewRisingPieceNum() > 0;

    protected override void PlayProcess()
    {
        _targetSlotList.Clear();
        _vanishPieceList.Clear();

        // The highest first, so that one right below it can follow.
        foreach (var slot in _stage.SlotSet.GetSlotList(RisingPiece).OrderByDescending(static slot => slot.Position.Y))
        {
            CheckRisingPieceSlot(slot);
        }

        // Counted after the climb, because a balloon that leaves an entry cell can make room
        // there. The candidates are gathered anew each time: a cell that just got a balloon fails
        // CanAppear, so it is not drawn twice.
        for (var rest = GetAppearNewRisingPieceNum(); rest > 0; rest--)
        {
            CreateNewRisingPiece(GetAppearSlotList().GetAtRandom());
        }

        // Balloons may exist and yet all be held in place; with no tween to call Arrive, the step
        // must end here.
        if (_targetSlotList.Count + _vanishPieceList.Count == 0)
        {
            Finish();
            return;
        }

        var sequence = new Sequence(_stage.Object);
        // A cell can be listed twice: with balloons at Y 4 and 5 under a plain piece at Y 6, the
        // plain piece drops to 5 and then to 4, and cell 5 takes part in both swaps.
        foreach (var slot in _targetSlotList.Distinct())
        {
            sequence.Join(CreateSlideTween(slot, slot.Piece!));
        }

        _vanishPieceList.ForEach(leaver => JoinVanishTween(leaver.Piece, leaver.Direction, sequence));
        sequence.OnEnd(Arrive);
    }

    /// <summary>
    /// An empty cell fails the pattern, so a balloon under a gap stays put.
    /// </summary>
    private static bool CanChangePlaces(PuzzleSlot slot) =>
        slot is { CanTouch: true, Piece: { PieceType: not (BreedingSourcePiece or RisingPiece) } piece }
        && (piece.CanReplace || piece.PieceType is SealedPiece or WeakPiece or WeakQuotaPiece);

    /// <summary>Only plain pieces and crates are pushed out, with their ribbons.</summary>
    private static bool CanAppear(PuzzleSlot slot) =>
        slot.CanTouch
        && PuzzleSlotUtility.CanPutPiece(slot)
        && PuzzleSlotUtility.GetAllPiece(slot).TrueForAll(static piece => piece.PieceType is SealedPiece or BasicPiece or ObstaclePiece);

    /// <summary>
    /// Needs the swaps done first: the local position is read here and scaled by a share that falls
    /// from 1 to 0, so a start of (0, -1) has become (0, -0.25) at a share of 0.25.
    /// </summary>
    private static Tween CreateSlideTween(PuzzleSlot slot, PuzzlePiece piece)
    {
        var adjustValue = PuzzleAdjustValue.Instance;
        var start = piece.Object.LocalPosition;
        if (piece is PuzzleRisingPiece balloon)
        {
            balloon.PlayRiseAnimation();
            balloon.UpdateSortingOrder(PuzzleSortingLayerType.FrontOfPiece, 0);
        }

        return slot.Object.ChangeValue(1f, 0f, adjustValue.RisingPieceSwapTime, Slide).With(adjustValue.RisingPieceSwapAnimationCurve);

        void Slide(float share)
        {
            // The cell is not locked, so a blast or a plane may take the piece on its way.
            if (slot.Piece == piece && !piece.IsMoving)
            {
                piece.Object.LocalPosition = start * share;
            }
        }
    }

    private static void JoinVanishTween(PuzzlePiece piece, DirectionType direction, Sequence sequence)
    {
        var adjustValue = PuzzleAdjustValue.Instance;
        var goal = piece.Object.Position + (DirectionTypeUtility.DirectionTypeToVector2(direction) * PuzzleSizeConfig.SLOT);
        sequence.Join(piece.Object.MoveTo(goal, adjustValue.PieceSwapTime).With(adjustValue.PieceSwapAnimationCurve))
            .Join(piece.Object.ChangeValue(1f, 0f, adjustValue.PieceSwapTime, piece.FadeStack).With(adjustValue.PieceSwapAnimationCurve));
    }

    private List<PuzzleSlot> GetAppearSlotList() =>
        [.. spawnSetting.RisingPieceSpwanPositionList.Distinct().Select(_stage.SlotSet.GetSlot).OfType<PuzzleSlot>().Where(CanAppear)];

    /// <summary>
    /// The limit from the spawn setting, cut to the entry cells that can take a balloon now: a
    /// limit of 3 with 2 such cells gives 2.
    /// </summary>
    private int GetAppearNewRisingPieceNum()
    {
        var caps = spawnSetting.MaxPopNumSetting;
        return Math.Min(
            PuzzlePieceSpawnRatioSetting.GetMaxSpawnNum(_stage, _goalPresenter, caps, caps.RisingPieceMaxNum, RisingPiece),
            GetAppearSlotList().Count);
    }

    private void CheckRisingPieceSlot(PuzzleSlot slot)
    {
        // A balloon in a closed drawer or behind a fence stays there.
        var above = slot.Position with { Y = slot.Position.Y + 1 };
        if (!slot.CanTouch || _stage.Setting.MoatSetting.ExistMoat(slot.Position, above))
        {
            return;
        }

        if (_stage.PieceSpawner.ExistSpawn(above))
        {
            _vanishPieceList.Add((TakePiece(slot), DirectionType.Top));
        }
        else if (_stage.SlotSet.GetSlot(above) is { } upperSlot && CanChangePlaces(upperSlot))
        {
            var balloon = TakePiece(slot);
            slot.SetPiece(TakePiece(upperSlot), false);
            upperSlot.SetPiece(balloon, false);
            _targetSlotList.AddRange([slot, upperSlot]);
        }
    }

    private void CreateNewRisingPiece(PuzzleSlot slot)
    {
        if (slot.Piece != null)
        {
            _vanishPieceList.Add((TakePiece(slot), DirectionType.Bottom));
        }

        var balloon = PuzzlePieceGenerator.Instance.GetPiece(spawnSetting.SpawnRatioSetting.GetNewMatchingPieceInfo(RisingPiece, null))!;
        // Placed one cell below its own, so that the slide brings it up: for a cell at Y 0 it
        // starts at Y -1.
        balloon.Object.Position = _stage.SlotSet.SlotPositionToWorldPosition(slot.Position with { Y = slot.Position.Y - 1 });
        slot.SetPiece(balloon, false);
        _targetSlotList.Add(slot);
    }

    private static PuzzlePiece TakePiece(PuzzleSlot slot)
    {
        var piece = slot.Piece!;
        piece.StopLandingIfNeeded();
        slot.SetPiece(null, false);
        return piece;
    }

    private void Arrive()
    {
        _vanishPieceList.ForEach(static leaver => leaver.Piece.Release());
        _targetSlotList.ForEach(static slot => slot.Piece?.UpdateSortingOrder(0));
        // Count runs the check on every entry, where Any would stop at the first true one; a
        // single true result is enough to start the falling decision.
        if (_targetSlotList.Count(slot => PuzzleFallingQuotaPiece.FinishFallIfNeeded(_stage, slot)) > 0)
        {
            _stage.StartFallingPieceDecision();
        }

        Finish();
    }
}
