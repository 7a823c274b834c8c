namespace Brindlecourt;

/// <summary>The banner that praises the player for a cleared stage.</summary>
public sealed class PuzzleClearProductionUI : PuzzleProductionUI
{
    private const string CLEAR_SE = "SE/PuzzleClear";

    [FromTemplate] private PuzzleDifficultyLevelImage _frameImage = null!;

    public void Init(PuzzleDifficultyType difficultyType) => _frameImage.UpdateSprite(difficultyType);

    public override void Show(Action callback)
    {
        base.Show(callback);
        SEManager.Instance.Play(CLEAR_SE);
        PuzzleUITamblin.Instance.ShowWhenClear();
        PuzzleHeaderAndFooterController.Instance.HideFooter();
    }
}
