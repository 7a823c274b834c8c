using Brindlecourt.Engine;
using Brindlecourt.Stages;

namespace Brindlecourt.Bench;

/// <summary>The largest board there is, with so many bombs that one sets off all others, and everything falls again.</summary>
internal static class Cascade
{
    private const int Columns = 9;
    private const int Rows = 12;
    private const int BombDistance = 3;

    private static List<Vector2Int> Cells => [.. Enumerable.Range(0, Columns * Rows).Select(i => new Vector2Int(i % Columns, i / Columns))];

    /// <summary>Plain pieces in every cell, and a goal that is never met.</summary>
    public static PuzzleStageSetting MakeLargestStage()
    {
        var setting = new PuzzleStageSetting(Cells);
        setting.Init(null);
        setting.GoalSetting.AddInfo(new PuzzleGoalInfo(PuzzleGoalType.RisingPiece));
        return setting;
    }

    public static StageGame MakeBoard()
    {
        var setting = MakeLargestStage();
        foreach (var cell in Cells.Where(cell => cell.X % BombDistance == 1 && cell.Y % BombDistance == 1))
        {
            setting.ChangePieceSetting(cell, new PuzzlePieceInfo(PuzzleBombType.Medium), shouldCheckSame: false);
        }

        return new StageGame(setting);
    }

    public static IDisposable Start()
    {
        var game = MakeBoard();
        World.Current.Step(Time.LongestFrame);
        var bomb = game.Stage.SlotSet.GetSlot(new Vector2Int(Columns / 2, Rows / 2 - 2))!;
        bomb.OnTouch();
        bomb.OnTouch();
        return game;
    }
}
