namespace Brindlecourt;

/// <summary>Puts bombs and erasers that the player has been given in the place of plain pieces.</summary>
public static class MatchingPuzzlePieceChanger
{
    /// <summary>Each takes the place of another piece, as long as there are any.</summary>
    public static void SetBenefitsPieces(PuzzleStage stage, IEnumerable<PuzzleBenefitsPieceType> benefitsTypes)
    {
        foreach (var benefitsType in benefitsTypes)
        {
            SetBenefitsPiece(stage, benefitsType, stage.Setting.PieceSpawnSetting.UnableAppearOneColorEraserPositionList);
        }
    }

    /// <summary>Turns a move that is left after the clear into a bomb.</summary>
    /// <param name="callback">Runs when the bomb lies there and can be set off.</param>
    public static void ActionCountToBomb(PuzzleStage stage, Vector2Int slotPosition, Action? callback)
    {
        var bomb = PuzzlePieceGenerator.Instance.GetBombFromActionCount();
        Appear(stage.SlotSet.GetSlot(slotPosition)!, bomb, bomb.PlayAppearAnimation, callback);
    }

    private static void SetBenefitsPiece(
        PuzzleStage stage, PuzzleBenefitsPieceType benefitsType, List<Vector2Int> ignorePositionList)
    {
        var candidates = stage.SlotSet.GetSlotList(PuzzlePieceType.BasicPiece)
            .FindAll(slot => !slot.IsLocked && !ignorePositionList.Contains(slot.Position));
        if (candidates.Count == 0)
        {
            return;
        }

        var slot = candidates.GetAtRandom();
        if (benefitsType == PuzzleBenefitsPieceType.OneColorEraser)
        {
            var eraser = PuzzlePieceGenerator.Instance.GetOneColorEraser();
            Appear(slot, eraser, eraser.PlayAppearAnimationWhenUsingSubItem, callback: null);
        }
        else
        {
            var bomb = PuzzlePieceGenerator.Instance.GetBomb((PuzzleBombType)benefitsType);
            Appear(slot, bomb, bomb.PlayAppearAnimation, callback: null);
        }
    }

    private static void Appear(PuzzleSlot slot, PuzzlePiece piece, Action<Action> playAppearAnimation, Action? callback)
    {
        slot.ChangePiece(piece);
        slot.Lock(PuzzleSlotLockType.ChangePiece);
        playAppearAnimation(() =>
        {
            slot.UnlockFrom(PuzzleSlotLockType.ChangePiece);
            callback?.Invoke();
        });
    }
}
