using System.Collections;
using Brindlecourt.Engine;
using Brindlecourt.Stages;

namespace Brindlecourt.Bench;

/// <summary>The largest board with a belt all around it, which keeps running while the largest lost plane sends off its fifteen.</summary>
internal static class BeltAndPlanes
{
    private const int Right = PuzzleSizeConfig.STAGE_SIZE_X - 1;
    private const int Top = PuzzleSizeConfig.STAGE_SIZE_Y - 1;

    public static IDisposable Start()
    {
        var setting = Cascade.MakeLargestStage();
        Vector2Int[] belt =
        [
            .. Enumerable.Range(0, Right).Select(static i => new Vector2Int(i, 0)),
            .. Enumerable.Range(0, Top).Select(static i => new Vector2Int(Right, i)),
            .. Enumerable.Range(0, Right).Select(static i => new Vector2Int(Right - i, Top)),
            .. Enumerable.Range(0, Top).Select(static i => new Vector2Int(0, Top - i)),
        ];
        foreach (var (i, cell) in belt.Index())
        {
            var slotInfo = setting.SlotSetting.GetSlotInfo(cell)!;
            (slotInfo.SlotType, slotInfo.RelatedPosition) = (PuzzleSlotType.BeltConveyor, belt[(i + 1) % belt.Length]);
        }

        var plane = new PuzzleHiddenObjectSetting { Position = new Vector2Int(5, 3), SizeNo = 2, DirectionType = DirectionType.Top };
        var floors = plane.GetFloorPositionList();
        setting.HiddenSetting.HiddenSniperObjectSettingList.Add(plane);
        setting.HiddenSetting.HiddenFloorSettingList.AddRange(
            floors.Select(static cell => new PuzzleHiddenFloorSetting { Position = cell, EnduranceValue = 1 }));

        var game = new StageGame(setting);
        World.Current.Step(Time.LongestFrame);
        game.Stage.DamageFloors(floors, 1);
        game.Stage.StartRoutine(KeepTurning(game.Stage));
        return game;
    }

    private static IEnumerator KeepTurning(PuzzleStage stage)
    {
        while (true)
        {
            stage.OnDoneSlotAction(isSubItem: false);
            yield return Wait.Seconds(0.5f);
        }
    }
}
