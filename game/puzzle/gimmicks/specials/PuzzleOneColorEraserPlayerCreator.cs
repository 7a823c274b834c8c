namespace Brindlecourt;

/// <summary>Starts the one-colour erasers and knows which are still at work.</summary>
public static class PuzzleOneColorEraserPlayerCreator
{
    private static readonly List<PuzzleOneColorEraserPlayer> _playerList = [];
    private static PuzzleOneColorEraserDoublePlayer? _doublePlayer;

    /// <summary>An eraser is through; where it was.</summary>
    public static event Action<Vector2>? Played;

    /// <summary>An eraser has sent a piece off to whoever collects it: from which cell, and what it was.</summary>
    public static event Action<Vector2Int, PuzzlePieceInfo>? DeletedPiece;

    public static bool IsPlaying => _playerList.Count > 0 || _doublePlayer is { IsPlaying: true };

    /// <summary>A new scene knows nothing of the erasers of the last one.</summary>
    public static void OnInitializePlayer()
    {
        _playerList.Clear();
        _doublePlayer = null;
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
        player.DeletedPiece += static (position, pieceInfo) => DeletedPiece?.Invoke(position, pieceInfo);
        _playerList.Add(player);
        player.Begin(Finish);
    }

    /// <summary>Two erasers together clear the whole board.</summary>
    public static void PlayDoubleOneColorEraser(PuzzleStage stage, PuzzleSlot oneColorEraserSlot1, PuzzleSlot oneColorEraserSlot2)
    {
        _doublePlayer = new PuzzleOneColorEraserDoublePlayer(stage, oneColorEraserSlot1, oneColorEraserSlot2);
        _doublePlayer.Begin();
    }

    /// <summary>Stops the one-colour erasers where they are.</summary>
    public static void Skip()
    {
        _playerList.ToList().ForEach(static player => player.Skip());
        _playerList.Clear();
    }

    private static void Finish(PuzzleOneColorEraserPlayer player, Vector2 oneColorEraserSlotPosition)
    {
        _playerList.Remove(player);
        Played?.Invoke(oneColorEraserSlotPosition);
    }
}
