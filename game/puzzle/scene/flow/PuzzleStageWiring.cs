namespace Brindlecourt;

/// <summary>Ties a new board to its goals. The scene and <c>tools/stages</c> both do it by these rules.</summary>
public static class PuzzleStageWiring
{
    public static void Connect(PuzzleStage stage, PuzzleGoalPresenter goalPresenter)
    {
        goalPresenter.Init(stage.Setting.GoalSetting);
        stage.TurnEndProcessorPlayer.FloorGimmick.DeletedHiddenObject +=
            hiddenObject => hiddenObject.BeginVanish(goalPresenter.UpdateHiddenObjectProgress);
        stage.SlotSet.OnRelease += slot => goalPresenter.UpdateSlotProgress(slot.SlotType);
        stage.SlotSet.ReleasedDamageReleasePassThroughSlot += goalPresenter.UpdateDamageReleasePassThroughSlotProgress;
        stage.AreaGimmick.SetUpdateGoalProgressAction(goalPresenter.UpdateAreaProgress);

        // On every board: a flowerpot may lie in a parcel.
        stage.Object.AddComponent<PuzzleBasicPieceProducer>().Initialize(stage, goalPresenter);
        PuzzlePieceFlyer.Init(stage, goalPresenter);
        stage.Setting.PieceSpawnSetting.SpawnRatioSetting.SetGoalPresenter(goalPresenter);
        stage.TurnEndProcessorPlayer.SetGoalPresenter(goalPresenter);
    }
}
