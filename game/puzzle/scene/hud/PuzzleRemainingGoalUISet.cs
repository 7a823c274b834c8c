namespace Brindlecourt;

/// <summary>The goals with what is done, for a player who thinks of giving up.</summary>
public sealed class PuzzleRemainingGoalUISet : PuzzleGoalUISet<PuzzleRemainingGoalUI>
{
    public void Init(PuzzleGoalPresenter goalPresenter)
    {
        Init(goalPresenter.CurrentGoalSetting);
        for (var i = 0; i < UIList.Count; i++)
        {
            UIList[i].UpdateOriginalText(goalPresenter.OriginalGoalSetting.InfoList[i]);
        }
    }
}
