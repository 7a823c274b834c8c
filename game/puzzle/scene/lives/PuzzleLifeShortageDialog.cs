namespace Brindlecourt;

/// <summary>No life is left: the time until the next one, all of them for coins, or one for a film.</summary>
public sealed class PuzzleLifeShortageDialog : BaseWindow<PuzzleLifeShortagePresenter, PuzzleLifeShortageView>
{
    public const string TemplatePath = "Prefab/Common/PuzzleLifeShortageDialog";

    /// <summary>The player has got lives here. The dialog closes next.</summary>
    public Action? OnAfterRecovered
    {
        get => Presenter.OnAfterRecovered;
        set => Presenter.OnAfterRecovered = value;
    }
}
