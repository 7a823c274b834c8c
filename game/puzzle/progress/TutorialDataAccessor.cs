namespace Brindlecourt;

/// <summary>Which of the picture lessons at home the player has seen.</summary>
public sealed class TutorialDataAccessor
{
    private readonly UserDataFamily<string, UserDataObject<bool>> _finishedFlags = new(GetSaveKey, static id => new(GetSaveKey(id), false));

    /// <summary>Only the first row for this moment counts.</summary>
    public TutorialMasterInfo? GetTutorialMasterIfNeeded(TutorialMasterInfo.TimingFlag timing, string conditionKey) =>
        MasterDataAccessor.TutorialMasterData.InfoList.FirstOrDefault(row => row.Timing == timing && row.ConditionKey == conditionKey)
            is { TutorialId.Length: > 0 } tutorial && !IsFinished(tutorial.TutorialId) ? tutorial : null;

    public bool IsFinished(string tutorialId) => _finishedFlags.GetOrLoad(tutorialId) is { Value: true };

    public void FinishTutorial(string tutorialId) => _finishedFlags.GetOrCreate(tutorialId).Update(true);

    private static string GetSaveKey(string tutorialId) => $"{UserDataKey.TUTORIAL_FINISH_FLAG}_{tutorialId}";
}
