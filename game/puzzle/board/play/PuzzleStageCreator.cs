namespace Brindlecourt;

/// <summary>Builds the board of a stage.</summary>
public static partial class PuzzleStageCreator
{
    private const string STAGE_PARENT_NAME = "Stage";
    private const string MOAT_PARENT_NAME = "MoatParent";
    private const string WARP_PARENT_NAME = "WarpParent";

    /// <param name="parent">Stands at the height 0 of the world, which the drawing order of the rows counts from.</param>
    public static PuzzleStage Create(SceneObject parent, PuzzleStageSetting stageSetting)
    {
        var stage = new SceneObject(STAGE_PARENT_NAME, parent).AddComponent<PuzzleStage>();
        stage.Object.LocalPosition = stageSetting.GetCenterPosition();
        stage.Init(PuzzleSlotCreator.Create(stageSetting, stage.Object), stageSetting);
        stageSetting.GoalSetting.Init(stageSetting);
        CreateMoat(stage);
        CreateWarp(stage);
        CreateHidden(stage, stageSetting.HiddenSetting);
        CreateBreedingFloor(stage, stageSetting.BreedingFloorSetting);
        stage.OneDirectionEraserPieceSet = PuzzleOneDirectionEraserPieceSet.CreateIfNeeded(stage);
        Templates.Make<PuzzleBackgroundRenderer>("Prefab/Puzzle/PuzzleBaseBackgroundRenderer", stage.Object).Init(stage);
        AffectedToAdjacentMatchProcessor.Init(stage);
        stage.OccurredMatch += AffectedToAdjacentMatchProcessor.OnMatch;
        return stage;
    }

    private static void CreateMoat(PuzzleStage stage)
    {
        var moatParent = new SceneObject(MOAT_PARENT_NAME, stage.Object);
        foreach (var info in stage.Setting.MoatSetting.InfoList)
        {
            var moat = Templates.Make<PuzzleMoat>("Prefab/Puzzle/PuzzleMoat", moatParent);
            moat.Object.Position = stage.SlotSet.SlotPositionToWorldPosition(info.SlotPosition);
            moat.Init(info);
        }
    }

    private static void CreateWarp(PuzzleStage stage)
    {
        if (stage.Setting.WarpSetting.InfoList.Count == 0)
        {
            return;
        }

        var warpParent = new SceneObject(WARP_PARENT_NAME, stage.Object);
        foreach (var info in stage.Setting.WarpSetting.InfoList)
        {
            CreateMark(stage, warpParent, "Prefab/Puzzle/Gimmick/PuzzleWarpEntrance", info.EntrancePosition);
            CreateMark(stage, warpParent, "Prefab/Puzzle/Gimmick/PuzzleWarpExit", info.ExitPosition);
        }
    }

    private static void CreateMark(PuzzleStage stage, SceneObject parent, string templatePath, Vector2Int position)
    {
        var mark = Templates.Make<SpriteRenderer>(templatePath, parent);
        mark.Object.Position = stage.SlotSet.SlotPositionToWorldPosition(position);
        mark.Masking = Masking.VisibleOutside;
        OrderInLayerUpdater.Update(mark, (int)PuzzleSortingLayerType.Warp);
    }
}
