using System.Numerics;

namespace Brindlecourt.Tests;

/// <summary>
/// The puzzle scene with a small stage in which nothing falls in. In each row from the top down, swapping the last two pieces gives
/// a line, and the lowest line clears the stage.
/// </summary>
internal sealed class TestStage : IDisposable
{
    private readonly TestGame _game = new();

    /// <param name="arrange">Changes the stage before it is built.</param>
    public TestStage(string picture = "GGYG/BBKB/YYPY/RRBR", int moves = 10, Action<PuzzleStageSetting>? arrange = null)
    {
        Setting = BoardPicture.Stage(picture);
        Setting.ActionCountLimit = moves;
        Setting.PieceSpawnSetting.PositionList.Clear();
        Setting.GoalSetting.InfoList[0].Num = 3;
        arrange?.Invoke(Setting);
    }

    public PuzzleStageSetting Setting { get; }

    public TestGame Game => _game;

    public TestWorld World => _game.World;

    public FailingDisk Drive => _game.Drive;

    public PuzzlePresenter Presenter => Engine.World.Find<PuzzlePresenter>()!;

    public PuzzleStage Stage => Engine.World.Find<PuzzleStage>()!;

    public bool CanOperate => Presenter.Operability.CanOperate;

    public static PuzzleDataAccessor PuzzleData => UserDataAccessorManager.PuzzleDataAccessor;

    public static int FullLives => UserDataAccessorManager.StaminaDataAccessor.MaxPuzzleLife;

    public int MovesLeft => Presenter.ActionCountPresenter.CurrentValue;

    /// <summary>What is still to collect.</summary>
    public int GoalNum => Presenter.GoalPresenter.CurrentGoalSetting.InfoList[0].Num;

    public static int Lives => UserDataAccessorManager.StaminaDataAccessor.CalcCurrentPuzzleLife();

    /// <summary>Plays the start sequence to its end.</summary>
    public TestStage Begin()
    {
        Enter();
        WaitUntil(() => CanOperate);
        return this;
    }

    public void Enter()
    {
        PuzzleStageSettingUtility.SetEventStageData(Setting);
        _game.GoTo(SceneName.Puzzle);
    }

    /// <summary>Swaps the last two pieces of a row, as a finger would.</summary>
    public TestStage Match(int row)
    {
        Drag(new Vector2Int(3, row), new Vector2Int(2, row));
        return this;
    }

    public void Drag(params Vector2Int[] cells)
    {
        Pointer.Press(ToScreen(cells[0]));
        foreach (var cell in cells)
        {
            Pointer.Move(ToScreen(cell));
            World.Step();
        }

        Pointer.Lift();
        World.Step();
    }

    public void PressBack() => _game.PressBack();

    public void WaitUntil(Func<bool> condition) => World.RunUntil(condition);

    public void Tap(SceneObject target) => World.Tap(target);

    /// <summary>Taps on and on, as a player does who has seen it all before.</summary>
    public void TapUntil(Func<bool> condition) => WaitUntil(() =>
    {
        if (!condition())
        {
            Pointer.Press(Screen.DesignSize / 2f);
            World.Step();
            Pointer.Lift();
            World.Run(0.2);
        }

        return condition();
    });

    public void Dispose() => _game.Dispose();

    public Vector2 ToScreen(Vector2Int cell) => Camera.WorldToScreen(Camera.Main, Stage.SlotSet.SlotPositionToWorldPosition(cell));
}
