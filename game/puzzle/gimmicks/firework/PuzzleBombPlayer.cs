namespace Brindlecourt;

/// <summary>Sets off the bombs of a board and whatever explodes like one. What names no board speaks of the one in play.</summary>
public static class PuzzleBombPlayer
{
    /// <summary>A bomb begins to explode: where, and of which size.</summary>
    public static event Action<Vector2, PuzzleBombType>? Played
    {
        add => InPlay?.Played += value;
        remove => InPlay?.Played -= value;
    }

    public static bool IsPlaying => InPlay is { IsPlaying: true };

    private static Explosions? InPlay => PuzzleStage.InPlay?.GetActivity<Explosions>();

    /// <summary>Forgets what is exploding. A new board begins without any.</summary>
    public static void OnInitializePlayer()
    {
        InPlay?.BlastList.Clear();
        InPlay?.BombList.Clear();
    }

    /// <param name="comboCounter">That of the explosion that set it off; none for the first bomb of a chain.</param>
    public static void PlayBomb(PuzzleStage stage, PuzzleSlot bombSlot, PuzzleBombComboCounter? comboCounter)
    {
        var bomb = (PuzzleBomb)bombSlot.Piece!;
        var explosions = stage.GetActivity<Explosions>();
        explosions.Played?.Invoke(bombSlot.Object.Position, bomb.BombType);

        AddBlast(stage, isAllPieceEraser: false).Play(bombSlot, comboCounter ?? new PuzzleBombComboCounter(stage));
        bombSlot.Lock(PuzzleSlotLockType.ExplodeAnimation);
        explosions.BombList.Add(bomb);
        bomb.PlayExplodeAnimation(bombSlot, slot => FinishExplodeAnimation(stage, slot, bomb));
        (bombSlot as IReceiveActionTrigger)?.OnTriggerGimmick();
    }

    /// <summary>An explosion that reaches every cell.</summary>
    public static void PlayPuzzleAllPieceEraser(Vector2 occurrencePosition, PuzzleStage stage) =>
        AddBlast(stage, isAllPieceEraser: true).PlayForAllPieceEraser(occurrencePosition, new PuzzleBombComboCounter(stage));

    /// <summary>Brings everything that explodes now to its end at once.</summary>
    public static void Skip()
    {
        InPlay?.BombList.ToList().ForEach(static bomb => bomb.FinishExplodeAnimation());
        InPlay?.BlastList.ToList().ForEach(static blast => blast.Skip());
    }

    private static PuzzleBlast AddBlast(PuzzleStage stage, bool isAllPieceEraser)
    {
        var blastList = stage.GetActivity<Explosions>().BlastList;
        var blast = new PuzzleBlast(stage, finished => blastList.Remove(finished), isAllPieceEraser);
        blastList.Add(blast);
        return blast;
    }

    private static void FinishExplodeAnimation(PuzzleStage stage, PuzzleSlot slot, PuzzleBomb bomb)
    {
        stage.GetActivity<Explosions>().BombList.Remove(bomb);
        if (slot.Piece == bomb)
        {
            slot.UnlockFrom(PuzzleSlotLockType.ExplodeAnimation);
            stage.DeletePiece(slot, shouldDamageSlot: true, null);
            stage.StartFallingPieceDecision();
        }
    }

    private sealed class Explosions : IPuzzleStageActivity
    {
        public List<PuzzleBlast> BlastList { get; } = [];

        public List<PuzzleBomb> BombList { get; } = [];

        public Action<Vector2, PuzzleBombType>? Played { get; set; }

        public bool IsPlaying => BlastList.Count > 0;
    }
}
