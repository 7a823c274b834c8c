namespace Brindlecourt;

/// <summary>Sets off bombs and whatever explodes like one, and knows what is still exploding.</summary>
public static class PuzzleBombPlayer
{
    /// <summary>A bomb begins to explode: where, and of which size.</summary>
    public static event Action<Vector2, PuzzleBombType>? Played
    {
        add => ThisRun.Played += value;
        remove => ThisRun.Played -= value;
    }

    public static bool IsPlaying => ThisRun.BlastList.Count > 0;

    private static RunValues ThisRun => RunState.Of<RunValues>();

    /// <summary>A new scene knows nothing of the explosions of the last one.</summary>
    public static void OnInitializePlayer()
    {
        ThisRun.BlastList.Clear();
        ThisRun.ExplodingBombList.Clear();
    }

    /// <param name="comboCounter">That of the explosion that set it off; none for the first bomb of a chain.</param>
    public static void PlayBomb(PuzzleStage stage, PuzzleSlot bombSlot, PuzzleBombComboCounter? comboCounter)
    {
        var bomb = (PuzzleBomb)bombSlot.Piece!;
        ThisRun.Played?.Invoke(bombSlot.Object.Position, bomb.BombType);

        AddBlast(stage, isAllPieceEraser: false).Play(bombSlot, comboCounter ?? new PuzzleBombComboCounter(stage));
        bombSlot.Lock(PuzzleSlotLockType.ExplodeAnimation);
        ThisRun.ExplodingBombList.Add(bomb);
        bomb.PlayExplodeAnimation(bombSlot, slot => FinishExplodeAnimation(stage, slot, bomb));
        (bombSlot as IReceiveActionTrigger)?.OnTriggerGimmick();
    }

    /// <summary>An explosion that reaches every cell.</summary>
    public static void PlayPuzzleAllPieceEraser(Vector2 occurrencePosition, PuzzleStage stage) =>
        AddBlast(stage, isAllPieceEraser: true).PlayForAllPieceEraser(occurrencePosition, new PuzzleBombComboCounter(stage));

    /// <summary>Brings everything that explodes now to its end at once.</summary>
    public static void Skip()
    {
        ThisRun.ExplodingBombList.ToList().ForEach(static bomb => bomb.FinishExplodeAnimation());
        ThisRun.BlastList.ToList().ForEach(static blast => blast.Skip());
    }

    private static PuzzleBlast AddBlast(PuzzleStage stage, bool isAllPieceEraser)
    {
        var blast = new PuzzleBlast(stage, FinishBlast, isAllPieceEraser);
        ThisRun.BlastList.Add(blast);
        return blast;
    }

    private static void FinishBlast(PuzzleBlast blast) => ThisRun.BlastList.Remove(blast);

    private static void FinishExplodeAnimation(PuzzleStage stage, PuzzleSlot slot, PuzzleBomb bomb)
    {
        ThisRun.ExplodingBombList.Remove(bomb);
        if (slot.Piece == bomb)
        {
            slot.UnlockFrom(PuzzleSlotLockType.ExplodeAnimation);
            stage.DeletePiece(slot, shouldDamageSlot: true, null);
            stage.StartFallingPieceDecision();
        }
    }

    private sealed class RunValues
    {
        public List<PuzzleBlast> BlastList { get; } = [];

        public List<PuzzleBomb> ExplodingBombList { get; } = [];

        public Action<Vector2, PuzzleBombType>? Played { get; set; }
    }
}
