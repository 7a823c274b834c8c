namespace Brindlecourt;

/// <summary>Starts the one-colour erasers and knows which are still at work.</summary>
public static class PuzzleOneColorEraserPlayerCreator
{
    /// <summary>An eraser is through; where it was.</summary>
    public static event Action<Vector2>? Played
    {
        add => ThisRun.Played += value;
        remove => ThisRun.Played -= value;
    }

    /// <summary>An eraser has sent a piece off to whoever collects it: from which cell, and what it was.</summary>
    public static event Action<Vector2Int, PuzzlePieceInfo>? DeletedPiece
    {
        add => ThisRun.DeletedPiece += value;
        remove => ThisRun.DeletedPiece -= value;
    }

    public static bool IsPlaying => ThisRun.PlayerList.Count > 0 || ThisRun.DoublePlayer is { IsPlaying: true };

    private static RunValues ThisRun => RunState.Of<RunValues>();

    /// <summary>A new scene knows nothing of the erasers of the last one.</summary>
    public static void OnInitializePlayer()
    {
        ThisRun.PlayerList.Clear();
        ThisRun.DoublePlayer = null;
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

        var player = new PuzzleOneColorEraserPlayer(stage, targetSlotList, oneColorEraserSlot);
        player.DeletedPiece += static (position, pieceInfo) => ThisRun.DeletedPiece?.Invoke(position, pieceInfo);
        ThisRun.PlayerList.Add(player);
        player.Begin(Finish);
    }

    /// <summary>Two erasers together clear the whole board.</summary>
    public static void PlayDoubleOneColorEraser(PuzzleStage stage, PuzzleSlot oneColorEraserSlot1, PuzzleSlot oneColorEraserSlot2)
    {
        ThisRun.DoublePlayer = new PuzzleOneColorEraserDoublePlayer(stage, oneColorEraserSlot1, oneColorEraserSlot2);
        ThisRun.DoublePlayer.Begin();
    }

    /// <summary>Stops the one-colour erasers where they are.</summary>
    public static void Skip()
    {
        ThisRun.PlayerList.ToList().ForEach(static player => player.Skip());
        ThisRun.PlayerList.Clear();
    }

    private static void Finish(PuzzleOneColorEraserPlayer player, Vector2 oneColorEraserSlotPosition)
    {
        ThisRun.PlayerList.Remove(player);
        ThisRun.Played?.Invoke(oneColorEraserSlotPosition);
    }

    private sealed class RunValues
    {
        public List<PuzzleOneColorEraserPlayer> PlayerList { get; } = [];

        public PuzzleOneColorEraserDoublePlayer? DoublePlayer { get; set; }

        public Action<Vector2>? Played { get; set; }

        public Action<Vector2Int, PuzzlePieceInfo>? DeletedPiece { get; set; }
    }
}
