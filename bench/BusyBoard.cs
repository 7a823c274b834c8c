/*
 * Builds a demanding board and sets it in motion. Start fills one stage setting with the belt, the
 * hidden object and the bomb, and only then makes a StageGame from it. One frame is stepped before
 * the bomb's slot is looked up and touched twice. The caller owns the returned game and has to
 * dispose it.
 */
using Brindlecourt.Engine;
using Brindlecourt.Stages;

namespace Brindlecourt.Bench;

/// <summary>The largest board with a belt around it, and a lost plane of the largest size that a bomb uncovers.</summary>
internal static class BusyBoard
{
    private const int LargestSizeNo = 2;

    private static readonly Vector2Int BombCell = new(4, 6);

    public static IDisposable Start()
    {
        var setting = new PuzzleStageSetting();
        setting.Init(null);
        AddBelt(setting);
        var hidden = setting.HiddenSetting;
        hidden.ChangeHiddenSniperObjectObjectSetting(new Vector2Int(BombCell.X + 1, BombCell.Y - 2), LargestSizeNo, DirectionType.Top);
        hidden.HiddenSniperObjectSettingList[0].GetFloorPositionList().ForEach(cell => hidden.ChangeHiddenFloorSetting(cell, 1, shouldAdd: true));
        setting.ChangePieceSetting(BombCell, new PuzzlePieceInfo(PuzzleBombType.Large), shouldCheckSame: false);

        var game = new StageGame(setting);
        World.Current.Step(Time.LongestFrame);
        var bomb = game.Stage.SlotSet.GetSlot(BombCell)!;
        bomb.OnTouch();
        bomb.OnTouch();
        return game;
    }

    private static void AddBelt(PuzzleStageSetting setting)
    {
        var (right, top) = (PuzzleSizeConfig.STAGE_SIZE_X - 1, PuzzleSizeConfig.STAGE_SIZE_Y - 1);
        foreach (var info in setting.SlotSetting.InfoList)
        {
            var (x, y) = info.Position;
            // The order of the tests settles the corners. If right were 8, (0, 0) goes right, (8,
            // 0) fails x < right and goes up, the top right cell goes left, and the top left one
            // fails x > 0 and goes down. Inner cells get null and keep their type.
            DirectionType? direction = y == 0 && x < right ? DirectionType.Right
                : x == right && y < top ? DirectionType.Top
                : y == top && x > 0 ? DirectionType.Left
                : x == 0 ? DirectionType.Bottom
                : null;
            if (direction != null)
            {
                info.SlotType = PuzzleSlotType.BeltConveyor;
                info.RelatedPosition = DirectionTypeUtility.GetAdvancedVector2Int(info.Position, direction.Value, 1);
            }
        }
    }
}
