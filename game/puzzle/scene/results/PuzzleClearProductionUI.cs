namespace Brindlecourt;

/// <summary>The banner that praises the player for a cleared stage.</summary>
public sealed class PuzzleClearProductionUI : PuzzleProductionUI
{
    private const string CLEAR_SE = "SE/PuzzleClear";

    public override void Show(Action callback)
    {
        base.Show(callback);
        SEManager.Instance.Play(CLEAR_SE);
        PuzzleUITamblin.Instance.ShowWhenClear();
        PuzzleHeaderAndFooterController.Instance.HideFooter();
    }
}
