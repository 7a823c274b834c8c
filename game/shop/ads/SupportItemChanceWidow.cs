namespace Brindlecourt;

/// <summary>Before another try of a hard stage: a film for one support item, which is good for this try only.</summary>
public sealed class SupportItemChanceWidow : BaseWindow<SupportItemChancePresenter, SupportItemChanceView>
{
    /// <summary>Hears what was won, before the window closes.</summary>
    public Action<PuzzleSupportItemTypes>? OnResult { get; set; }

    /// <param name="excludedItemFlag">What the player has already; never all.</param>
    public void Show(PuzzleSupportItemTypes excludedItemFlag)
    {
        Presenter.OnResult = won => OnResult?.Invoke(won);
        Presenter.Show(excludedItemFlag);
    }
}
