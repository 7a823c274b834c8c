namespace Brindlecourt;

/// <summary>Starts the one-colour erasers of a board. What names no board speaks of the one in play.</summary>
public static class PuzzleOneColorEraserPlayerCreator
{
    /// <summary>An eraser is through; where it was.</summary>
    public static event Action<Vector2>? Played
    {
        add => InPlay?.Played += value;
        remove => InPlay?.Played -= value;
    }

    /// <summary>An eraser has sent a piece off to where it is collected: from which cell, and what it was.</summary>
    public static event Action<Vector2Int, PuzzlePieceInfo>? DeletedPiece
    {
        add => InPlay?.DeletedPiece += value;
        remove => InPlay?.DeletedPiece -= value;
    }

    public static bool IsPlaying => InPlay is { IsPlaying: true };

    private static Erasers? InPlay => PuzzleStage.InPlay?.GetActivity<Erasers>();

    /// <summary>Forgets the erasers at work. A new board begins without any.</summary>
    public static void OnInitializePlayer()
    {
        InPlay?.PlayerList.Clear();
        InPlay?.DoublePlayer = null;
    }

    /// <summary>Removes some colour that there is. Without any, the eraser stays.</summary>
    public static void PlayOneColorEraserAtRandom(PuzzleStage stage, PuzzleSlot oneColorEraserSlot)
    {
        foreach (var color in Enum.GetValues<MatchingPuzzlePieceType>().ToList().Shuffle())
        {
            var targets = PuzzleSlotUtility.GetMatchingPieceSlotList(stage, color);
            if (targets.Count > 0)
            {
                PlayOneColorEraser(stage, oneColorEraserSlot, targets);
                return;
            }
        }
    }

    public static void PlayOneColorEraser(
        PuzzleStage stage, PuzzleSlot oneColorEraserSlot, MatchingPuzzlePieceType targetPieceType) =>
        PlayOneColorEraser(stage, oneColorEraserSlot, PuzzleSlotUtility.GetMatchingPieceSlotList(stage, targetPieceType));

    public static void PlayOneColorEraserToObstaclePiece(PuzzleStage stage, PuzzleSlot oneColorEraserSlot) => PlayOneColorEraser(
        stage, oneColorEraserSlot, stage.SlotSet.GetSlotList(PuzzlePieceType.ObstaclePiece, true, true).FindAll(static slot => !slot.IsLocked));

    /// <summary>Without a target the eraser just vanishes.</summary>
    public static void PlayOneColorEraser(PuzzleStage stage, PuzzleSlot oneColorEraserSlot, List<PuzzleSlot> targetSlotList)
    {
        if (targetSlotList.Count == 0)
        {
            stage.ReleasePiece(oneColorEraserSlot, null, false);
            stage.StartFallingPieceDecision();
            return;
        }

        var erasers = stage.GetActivity<Erasers>();
        var player = new PuzzleOneColorEraserPlayer(stage, targetSlotList, oneColorEraserSlot);
        player.DeletedPiece += (position, pieceInfo) => erasers.DeletedPiece?.Invoke(position, pieceInfo);
        erasers.PlayerList.Add(player);
        player.Begin((finished, position) =>
        {
            erasers.PlayerList.Remove(finished);
            erasers.Played?.Invoke(position);
        });
    }

    /// <summary>Two erasers together clear the whole board.</summary>
    public static void PlayDoubleOneColorEraser(PuzzleStage stage, PuzzleSlot oneColorEraserSlot1, PuzzleSlot oneColorEraserSlot2)
    {
        var player = new PuzzleOneColorEraserDoublePlayer(stage, oneColorEraserSlot1, oneColorEraserSlot2);
        stage.GetActivity<Erasers>().DoublePlayer = player;
        player.Begin();
    }

    /// <summary>Stops the one-colour erasers where they are.</summary>
    public static void Skip()
    {
        InPlay?.PlayerList.ToList().ForEach(static player => player.Skip());
        InPlay?.PlayerList.Clear();
    }

    private sealed class Erasers : IPuzzleStageActivity
    {
        public List<PuzzleOneColorEraserPlayer> PlayerList { get; } = [];

        public PuzzleOneColorEraserDoublePlayer? DoublePlayer { get; set; }

        public Action<Vector2>? Played { get; set; }

        public Action<Vector2Int, PuzzlePieceInfo>? DeletedPiece { get; set; }

        public bool IsPlaying => PlayerList.Count > 0 || DoublePlayer is { IsPlaying: true };
    }
}
