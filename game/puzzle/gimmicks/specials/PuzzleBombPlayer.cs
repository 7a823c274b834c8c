namespace Brindlecourt;

/// <summary>Sets off bombs and whatever explodes like one, and knows what is still exploding.</summary>
public static class PuzzleBombPlayer
{
    private static readonly List<PuzzleBlast> _blastList = [];
    private static readonly List<PuzzleBomb> _explodingBombList = [];

    /// <summary>A bomb begins to explode: where, and of which size.</summary>
    public static event Action<Vector2, PuzzleBombType>? Played;

    public static bool IsPlaying => _blastList.Count > 0;

    /// <summary>A new scene knows nothing of the explosions of the last one.</summary>
    public static void OnInitializePlayer()
    {
        _blastList.Clear();
        _explodingBombList.Clear();
    }

    /// <param name="comboCounter">That of the explosion that set it off; none for the first bomb of a chain.</param>
    public static void PlayBomb(PuzzleStage stage, PuzzleSlot bombSlot, PuzzleBombComboCounter? comboCounter)
    {
        var bomb = (PuzzleBomb)bombSlot.Piece!;
        Played?.Invoke(bombSlot.Object.Position, bomb.BombType);

        AddBlast(stage, isAllPieceEraser: false).Play(bombSlot, comboCounter ?? new PuzzleBombComboCounter(stage));
        bombSlot.Lock(PuzzleSlotLockType.ExplodeAnimation);
        _explodingBombList.Add(bomb);
        bomb.PlayExplodeAnimation(bombSlot, slot => FinishExplodeAnimation(stage, slot, bomb));
        (bombSlot as IReceiveActionTrigger)?.OnTriggerGimmick();
    }

    /// <summary>An explosion that reaches every cell.</summary>
    public static void PlayPuzzleAllPieceEraser(Vector2 occurrencePosition, PuzzleStage stage) =>
        AddBlast(stage, isAllPieceEraser: true).PlayForAllPieceEraser(occurrencePosition, new PuzzleBombComboCounter(stage));

    /// <summary>Brings everything that explodes now to its end at once.</summary>
    public static void Skip()
    {
        _explodingBombList.ToList().ForEach(static bomb => bomb.FinishExplodeAnimation());
        _blastList.ToList().ForEach(static blast => blast.Skip());
    }

    private static PuzzleBlast AddBlast(PuzzleStage stage, bool isAllPieceEraser)
    {
        var blast = new PuzzleBlast(stage, FinishBlast, isAllPieceEraser);
        _blastList.Add(blast);
        return blast;
    }

    private static void FinishBlast(PuzzleBlast blast) => _blastList.Remove(blast);

    private static void FinishExplodeAnimation(PuzzleStage stage, PuzzleSlot slot, PuzzleBomb bomb)
    {
        _explodingBombList.Remove(bomb);
        if (slot.Piece == bomb)
        {
            slot.UnlockFrom(PuzzleSlotLockType.ExplodeAnimation);
            stage.DeletePiece(slot, shouldDamageSlot: true, null);
            stage.StartFallingPieceDecision();
        }
    }
}
