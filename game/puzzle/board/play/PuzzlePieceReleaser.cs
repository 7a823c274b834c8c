namespace Brindlecourt;

/// <summary>The one way in which a piece leaves its cell for good.</summary>
public static class PuzzlePieceReleaser
{
    /// <summary>Takes the cell's piece off the board. A broken block uncovers what lies under it.</summary>
    /// <param name="isAppearedBombSlot">Whether a bomb takes the piece's place.</param>
    public static void ReleasePiece(PuzzleStage stage, PuzzleSlot slot, bool isAppearedBombSlot)
    {
        // Emptying a cell opens it, and only an area may open a cell that it keeps closed.
        if (PuzzleSlotUtility.IsSemiPermanentLock(slot))
        {
            throw new InvalidOperationException($"{slot} is closed ({slot.CurrentLockType}); its piece cannot be released.");
        }

        slot.Unlock();
        if (slot.Piece is PuzzleBlockPiece blockPiece)
        {
            ReleaseBlockPiece(stage, slot, blockPiece);
        }
        else if (slot.Piece is { } piece)
        {
            stage.Score.Record(piece);
            slot.ResetPiece();
            if (piece is PuzzleInclusionPiece && !isAppearedBombSlot)
            {
                LeaveContents(stage, slot);
            }
            else if (piece is PuzzleInterferenceGoalBasicPiece { IsMatch: false, IsChangedWithBasicPiece: false } sootyPiece)
            {
                LeaveCleanPiece(stage, slot, sootyPiece);
            }
        }
    }

    /// <summary>For a piece that has left its cell already.</summary>
    public static void ReleasePiece(PuzzleStage stage, PuzzlePiece piece)
    {
        stage.Score.Record(piece);
        piece.Release();
    }

    private static void LeaveContents(PuzzleStage stage, PuzzleSlot slot)
    {
        var contents = stage.Setting.InclusionPieceContentsSetting.GetPieceAtRandom(stage.Setting);
        slot.SetPiece(contents, true);
        contents.PlayAnimation(AnimationKey.APPEAR, contents.PlayIdleAnimation, canStopAnimation: true);
        if (contents is PuzzleBreedingPiece)
        {
            stage.TurnEndProcessorPlayer.BreedingGimmickSet.AddBreedingPieceSlot(slot);
        }
    }

    /// <summary>A hit that is no match takes only the soot.</summary>
    private static void LeaveCleanPiece(PuzzleStage stage, PuzzleSlot slot, PuzzleInterferenceGoalBasicPiece sootyPiece)
    {
        slot.SetPiece(PuzzlePieceGenerator.Instance.GetMatchingPiece(sootyPiece.MatchingPieceType), true);
        if (sootyPiece.IsMultipleDamage)
        {
            stage.DeletePiece(slot, shouldDamageSlot: true, null);
        }
    }

    /// <summary>What was left of the hit goes on through the blocks below, to the piece under them and to the floor.</summary>
    private static void ReleaseBlockPiece(PuzzleStage stage, PuzzleSlot slot, PuzzleBlockPiece blockPiece)
    {
        PuzzlePiece? underPiece;
        int remainingDamage;
        while (true)
        {
            underPiece = blockPiece.ReleaseUnderPiece();
            remainingDamage = -blockPiece.EnduranceValue;
            if (PuzzlePieceFlyer.ExistGoal(blockPiece))
            {
                PuzzlePieceFlyer.PlayToGoalPieceProduction(blockPiece);
            }

            if (blockPiece is PuzzleBreedingFixedPiece)
            {
                stage.TurnEndProcessorPlayer.FloorGimmick.OnRelaseBreedingFixedPiece();
            }

            ReleasePiece(stage, blockPiece);
            if (remainingDamage < 1 || underPiece is not PuzzleBlockPiece underBlock)
            {
                break;
            }

            underBlock.DecreaseEnduranceValue(remainingDamage, shouldPlayAnimation: false, shouldPlayParticle: true, callback: null);
            if (!underBlock.ShouldDeleteWhenDamage)
            {
                remainingDamage = 0;
                break;
            }

            blockPiece = underBlock;
        }

        slot.SetPiece(underPiece, true);
        underPiece?.RestartAnimation();
        PuzzleFallingQuotaPiece.FinishFallIfNeeded(stage, slot);
        for (var i = 0; i < remainingDamage; i++)
        {
            stage.DamageFloor(slot.Position, 1);
        }

        if (remainingDamage > 0 && underPiece != null)
        {
            DamageUnderPiece(stage, slot, underPiece, remainingDamage);
        }
    }

    private static void DamageUnderPiece(PuzzleStage stage, PuzzleSlot slot, PuzzlePiece piece, int remainingDamage)
    {
        if (piece is PuzzleBomb)
        {
            PuzzleBombPlayer.PlayBomb(stage, slot, null);
        }
        else if (piece is IReceiveDamagePuzzleObject target)
        {
            if (!target.ShouldReceiveDamage)
            {
                return;
            }

            var unlockAction = slot.Lock(PuzzleSlotLockType.ReleaseUnderPiece);
            var shouldDelete = target.ShouldDeleteWhenDamage
                || (piece is PuzzleEnduranceDamageablePiece endurancePiece && remainingDamage >= endurancePiece.EnduranceValue);
            target.OnReceiveExplosionDamage(slot, remainingDamage, () =>
            {
                unlockAction();
                if (shouldDelete || target.ShouldDeleteWhenDamage)
                {
                    Delete();
                }
            });
        }
        else if (!PuzzlePieceUtility.IsNotBroken(piece.PieceType))
        {
            Delete();
        }

        void Delete()
        {
            // A piece that flies off is recorded when it leaves the cell.
            if (!PuzzlePieceFlyer.FlyIfNeeded(slot, null, null))
            {
                stage.Score.Record(piece);
                slot.ResetPiece();
            }
        }
    }
}
