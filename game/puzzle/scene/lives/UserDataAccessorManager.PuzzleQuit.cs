namespace Brindlecourt;

/// <summary>What a stage costs that the player did not end in the game.</summary>
public static partial class UserDataAccessorManager
{
    /// <param name="applicationQuitting">True while the program ends; false when the next start finds the stage unfinished.</param>
    public static void ConsumeLifeAndResetClearCountOnApplicationQuit(bool applicationQuitting) =>
        SaveFileCache.SaveTogether(() => SettleUnfinishedPuzzle(applicationQuitting));

    private static void SettleUnfinishedPuzzle(bool applicationQuitting)
    {
        // Both are read before the marker is cleared, as clearing it wipes the base time.
        var penaltyLifeBaseTime = PuzzleDataAccessor.PenaltyLifeBaseTime;
        var mode = PuzzleDataAccessor.CurrentPuzzleMode;
        PuzzleDataAccessor.ResetPlayingFlag();
        if (mode == PuzzlePlayMode.Mode.BalloonEvent)
        {
            BalloonEventDataAccessor.OnTerminatePuzzleByApplicationQuit(applicationQuitting);
        }
        else if (mode == PuzzlePlayMode.Mode.NormalPuzzle)
        {
            ContinuousClearEventDataAccessor.ResetClearCount();
            ConsumeLife(applicationQuitting, penaltyLifeBaseTime);
        }
    }

    private static void ConsumeLife(bool applicationQuitting, int penaltyLifeBaseTime)
    {
        if (StaminaDataAccessor.IsGivingUpFree || !StaminaDataAccessor.CanConsumePuzzleLife(1))
        {
            return;
        }

        var lives = StaminaDataAccessor.CalcCurrentPuzzleLife();
        if (applicationQuitting)
        {
            StaminaDataAccessor.ConsumePuzzleLife(1);
        }
        else
        {
            StaminaDataAccessor.ApplyPenalty(penaltyLifeBaseTime);
        }

        if (StaminaDataAccessor.CalcCurrentPuzzleLife() < lives)
        {
            AnalyticsManager.Instance.SendUseResourceEvent("HEART", 1, AnalyticsManager.RESOURCE_EVENT_TIMING_PUZZLE_KILL);
        }
    }
}
