namespace Brindlecourt;

/// <summary>The banner at the start: the name of the stage and its goals.</summary>
public sealed class PuzzleStartProductionUI : PuzzleProductionUI
{
    [FromTemplate] private PuzzleGoalProgressUISet _goalUISet = null!;
    [FromTemplate] private Label _stageNameText = null!;
    [FromTemplate] private PuzzleDifficultyLevelImage _frameImage = null!;

    public void Init(PuzzleStageSetting stageSetting, string stageName)
    {
        _goalUISet.Init(stageSetting.GoalSetting);
        _stageNameText.Text = stageName;
        _frameImage.UpdateSprite(stageSetting.DifficultyType);
    }
}
