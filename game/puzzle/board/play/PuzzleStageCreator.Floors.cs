/*
 * Lays the hidden layer and the breeding floors of a board according to its settings. Each method
 * makes a set below the stage, hands it to the floor gimmick of the stage's turn end player and
 * then fills it, so the stage must have been through Init. When the setting holds nothing the
 * method returns early, and the gimmick is given no set from here.
 */
namespace Brindlecourt;

/// <summary>Lays what lies below the cells.</summary>
public static partial class PuzzleStageCreator
{
    private const string HIDDEN_OBJECT_PATH = "Prefab/Puzzle/Gimmick/PuzzleHiddenObject";
    private const string HIDDEN_SNIPER_OBJECT_PATH = "Prefab/Puzzle/Gimmick/PuzzleHiddenSniperObject";
    private const string HIDDEN_OBJECT_AREA_PATH = "Prefab/Puzzle/Gimmick/PuzzleHiddenObjectArea";

    private static void CreateHidden(PuzzleStage stage, PuzzleHiddenSetting setting)
    {
        // One sum checks four kinds at once: a single area and nothing else gives 0 + 0 + 0 + 1 =
        // 1, and the set is still made.
        if (setting.HiddenFloorSettingList.Count + setting.HiddenObjectNum + setting.HiddenSniperObjectNum
            + setting.HiddenObjectAreaSetting.InfoList.Count == 0)
        {
            return;
        }

        var floorGimmick = stage.TurnEndProcessorPlayer.FloorGimmick;
        var hiddenSet = stage.Object.CreateChild<PuzzleHiddenSet>("HiddenSet");
        floorGimmick.SetHiddenSet(hiddenSet);
        // Joined before the set is filled, so the gimmick hears of a deletion from the first
        // object on.
        hiddenSet.DeletedHiddenObject += floorGimmick.OnDeleteHiddenObject;
        foreach (var floorSetting in setting.HiddenFloorSettingList)
        {
            hiddenSet.AddFloor(hiddenSet.CreateFloor(floorSetting.Position, floorSetting.EnduranceValue));
        }

        foreach (var objectSetting in setting.HiddenObjectSettingList)
        {
            var hiddenObject = Templates.Make<PuzzleHiddenObject>(HIDDEN_OBJECT_PATH, hiddenSet.Object);
            // Init comes before AddObject, so the object has its setting by the time its floor
            // positions are read.
            hiddenObject.Init(stage, objectSetting);
            hiddenSet.AddObject(hiddenObject, hiddenObject.FloorPositionList);
        }

        foreach (var objectSetting in setting.HiddenSniperObjectSettingList)
        {
            var sniperObject = Templates.Make<PuzzleHiddenSniperObject>(HIDDEN_SNIPER_OBJECT_PATH, hiddenSet.Object);
            sniperObject.Init(stage, objectSetting);
            hiddenSet.AddSniperObject(sniperObject, sniperObject.FloorPositionList);
        }

        // Last, for they take in the objects below them.
        foreach (var areaInfo in setting.HiddenObjectAreaSetting.InfoList)
        {
            var area = Templates.Make<PuzzleHiddenObjectArea>(HIDDEN_OBJECT_AREA_PATH, hiddenSet.Object);
            // The area is moved to its centre first, so Init already finds it in place.
            area.Object.Position = areaInfo.GetCenterPosition(stage.SlotSet);
            area.Init(areaInfo, stage);
            hiddenSet.AddObjectArea(area);
        }
    }

    private static void CreateBreedingFloor(PuzzleStage stage, PuzzleFloorSettingSet setting)
    {
        if (setting.PositionList.Count == 0)
        {
            return;
        }

        var floorSet = stage.Object.CreateChild<PuzzleBreedingFloorSet>("BreedingFloorSet");
        stage.TurnEndProcessorPlayer.FloorGimmick.SetBreedingFloorSet(floorSet);
        foreach (var position in setting.PositionList)
        {
            // Breeding floors start with a fixed 1, whereas hidden floors take their value from
            // the setting.
            floorSet.AddFloor(floorSet.CreateFloor(position, 1));
        }
    }
}
