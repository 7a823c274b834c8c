using Brindlecourt.Engine;
using Brindlecourt.Stages;

namespace Brindlecourt.Bench;

/// <summary>The largest board there is, with so many bombs that one sets off all others, and everything falls again.</summary>
internal static class Cascade
{
    private const int Columns = 9;
    private const int Rows = 12;
    private const int BombDistance = 3;

    public static StageGame MakeBoard()
    {
        var cells = Enumerable.Range(0, Columns * Rows).Select(i => new Vector2Int(i % Columns, i / Columns)).ToList();
        var setting = new PuzzleStageSetting(cells);
        setting.Init(null);
        foreach (var cell in cells.Where(cell => cell.X % BombDistance == 1 && cell.Y % BombDistance == 1))
        {
            setting.ChangePieceSetting(cell, new PuzzlePieceInfo(PuzzleBombType.Medium), shouldCheckSame: false);
        }

        setting.GoalSetting.AddInfo(new PuzzleGoalInfo(PuzzleGoalType.ConnectionArea));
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
