namespace Brindlecourt;

/// <summary>What is asked before a balloon stage, and before another try of it.</summary>
public sealed class BalloonEventPuzzleStartWindow : BaseWindow<BalloonEventPuzzleStartPresenter, BalloonEventPuzzleStartView>
{
    public const string TemplatePath = "Prefab/BalloonEvent/BalloonEventPuzzleStartWindow";

    public void Show(BalloonEventMasterInfo eventMaster, int currentStage, int rewardReceivedMaxStage) =>
        Presenter.Show(eventMaster, currentStage, rewardReceivedMaxStage);
}
