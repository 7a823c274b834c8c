/*
 * Assembles a board below the given parent. Create makes the stage and its cells, lets Init wire
 * them together, and then adds moats, warps, floors, gimmicks, backgrounds and marks. The later
 * steps read the setting, the slot set or the turn end player from the stage, so they must stay
 * behind Init. Warps, goals of falling pieces and spawn marks all go through CreateMarks.
 */
namespace Brindlecourt;

/// <summary>Builds the board of a stage.</summary>
public static partial class PuzzleStageCreator
{
    private const string STAGE_PARENT_NAME = "Stage";
    private const string MOAT_PARENT_NAME = "MoatParent";
    private const string WARP_PARENT_NAME = "WarpParent";
    private const string SPAWN_PARENT_NAME = "SpawnParent";
    private const string FALLING_QUOTA_PIECE_GOAL_NAME = "FallingQuotaPieceGoal";

    /// <param name="parent">Stands at the height 0 of the world, which the drawing order of the rows counts from.</param>
    public static PuzzleStage Create(SceneObject parent, PuzzleStageSetting stageSetting)
    {
        var stage = new SceneObject(STAGE_PARENT_NAME, parent).AddComponent<PuzzleStage>();
        // Set before anything is laid on the board, because moats and marks are placed by world
        // positions worked out from the slot set.
        stage.Object.LocalPosition = stageSetting.GetCenterPosition();
        // The cells are made before Init runs, so their creator is given the setting and the
        // parent object and not the slot set. From Init on, PuzzleStage.InPlay returns this board,
        // though much of it is still to be added.
        stage.Init(PuzzleSlotCreator.Create(stageSetting, stage.Object), stageSetting);
        stageSetting.GoalSetting.Init(stageSetting);
        CreateMoat(stage);
        CreateWarp(stage);
        CreateHidden(stage, stageSetting.HiddenSetting);
        CreateBreedingFloor(stage, stageSetting.BreedingFloorSetting);
        stage.AreaGimmick.Create(stage, stageSetting);
        stage.OneDirectionEraserPieceSet = PuzzleOneDirectionEraserPieceSet.CreateIfNeeded(stage);
        Templates.Make<PuzzleBackgroundRenderer>("Prefab/Puzzle/PuzzleBaseBackgroundRenderer", stage.Object).Init(stage);
        CreateBeltBackground(stage, PuzzleSlotType.BeltConveyor, "Prefab/Puzzle/PuzzleBeltConveyorBackgroundRenderer");
        CreateBeltBackground(stage, PuzzleSlotType.DamageReleaseSlot, "Prefab/Puzzle/PuzzleDamageReleaseSlotBackgroundRenderer");
        AffectedToAdjacentMatchProcessor.Init(stage);
        CreateMarks(
            stage, FALLING_QUOTA_PIECE_GOAL_NAME, "Prefab/Puzzle/PuzzleFallingQuotaPieceGoal",
            PuzzleSortingLayerType.FallingQuotaPieceGoal, stageSetting.SlotSetting.FallingQuotaPieceGoalPositionList);
        CreateMarks(
            stage, SPAWN_PARENT_NAME, "Prefab/Puzzle/Gimmick/PuzzleRisingPieceSpawnMark",
            PuzzleSortingLayerType.PieceSpawn, stageSetting.PieceSpawnSetting.RisingPieceSpwanPositionList);
        return stage;
    }

    /// <summary>
    /// Both kinds of cell use the same renderer class, and Init is not told the slot type, so the
    /// template has to carry what sets them apart. A board without such cells gets no renderer.
    /// </summary>
    private static void CreateBeltBackground(PuzzleStage stage, PuzzleSlotType slotType, string templatePath)
    {
        if (stage.SlotSet.GetSlotList(slotType).Count > 0)
        {
            Templates.Make<PuzzleBeltConveyorBackgroundRenderer>(templatePath, stage.Object).Init(stage);
        }
    }

    /// <summary>
    /// The parent is made even when the list is empty, unlike the one in CreateMarks.
    /// </summary>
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
        var infos = stage.Setting.WarpSetting.InfoList;
        // Entrances and exits are drawn by two calls with the same parent name: two warps give 2 +
        // 2 = 4 marks, all below one WarpParent.
        CreateMarks(
            stage, WARP_PARENT_NAME, "Prefab/Puzzle/Gimmick/PuzzleWarpEntrance", PuzzleSortingLayerType.Warp,
            infos.ConvertAll(info => info.EntrancePosition));
        CreateMarks(
            stage, WARP_PARENT_NAME, "Prefab/Puzzle/Gimmick/PuzzleWarpExit", PuzzleSortingLayerType.Warp,
            infos.ConvertAll(info => info.ExitPosition));
    }

    /// <summary>Shows the same picture at each of the cells.</summary>
    private static void CreateMarks(
        PuzzleStage stage, string parentName, string templatePath, PuzzleSortingLayerType layerType, List<Vector2Int> positions)
    {
        // Leaves before the parent is looked up, so a board without such marks gets no empty
        // object.
        if (positions.Count == 0)
        {
            return;
        }

        // An existing parent is used again, which lets a second call with the same name add to the
        // first one's marks.
        var parent = stage.Object.Find(parentName) ?? new SceneObject(parentName, stage.Object);
        foreach (var position in positions)
        {
            var mark = Templates.Make<SpriteRenderer>(templatePath, parent);
            // This is a world position, so the mark lands on its cell wherever the parent stands.
            mark.Object.Position = stage.SlotSet.SlotPositionToWorldPosition(position);
            mark.Masking = Masking.VisibleOutside;
            OrderInLayerUpdater.Update(mark, (int)layerType);
        }
    }
}
