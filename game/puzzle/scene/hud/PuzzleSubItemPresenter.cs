namespace Brindlecourt;

/// <summary>
/// The tools that the player can use between two moves. A tool is taken up first, and then used on the board. Without
/// <see cref="Init"/>, on a board outside its scene, tools show nothing and cost nothing.
/// </summary>
public sealed class PuzzleSubItemPresenter : Behaviour
{
    [FromTemplate] private PuzzleSubItemView? _view;
    [FromTemplate] private PuzzleUsingSubItemView? _usingSubItemView;

    /// <summary>A tool was taken up, put away or used, or the stage is over.</summary>
    public event Action? ChangedSelect;

    private event Action<PuzzleSubItemType>? Used;

    /// <summary>The tool in the player's hand; none while there is none.</summary>
    public PuzzleSubItemType? SelectedType { get; private set; }

    public bool IsSelected => SelectedType != null;

    private static PuzzleHeaderAndFooterController Bars => PuzzleHeaderAndFooterController.Instance;

    public void Init(PuzzleStage stage, PuzzlePresenter presenter)
    {
        _view!.Init(SelectSubItem, subItemType => OnShortSubItem(presenter, subItemType));
        _usingSubItemView!.Init(stage, CancelSelection);
        ChangedSelect += UpdateUsingSubItemView;
        Used += Pay;
    }

    public void SelectSubItem(PuzzleSubItemType subItemType) => Change(subItemType);

    public void CancelSelection()
    {
        if (_usingSubItemView is not { IsTutorial: true })
        {
            Change(null);
        }
    }

    /// <summary>The tool in hand has begun to act on the board.</summary>
    public void OnUseSubItem()
    {
        Used?.Invoke(SelectedType!.Value);
        HideIfNeeded();
    }

    /// <summary>Puts the tool away, also that of a lesson.</summary>
    public void HideIfNeeded()
    {
        _usingSubItemView?.IsTutorial = false;
        Change(null);
    }

    private void Change(PuzzleSubItemType? subItemType)
    {
        SelectedType = subItemType;
        ChangedSelect?.Invoke();
    }

    private void UpdateUsingSubItemView()
    {
        if (SelectedType is { } subItemType)
        {
            _usingSubItemView!.Show(subItemType);
            Bars.ShowUsingSubItemView();
        }
        else if (_usingSubItemView!.Object.IsActiveItself)
        {
            _usingSubItemView.Hide();
            Bars.HideUsingSubItemView();
        }
    }

    private void Pay(PuzzleSubItemType subItemType)
    {
        UserDataAccessorManager.ItemPossessionNumDataAccessor.ConsumeSubItem(subItemType, 1);
        AnalyticsManager.Instance.SendUseResourceEvent(subItemType, AnalyticsManager.RESOURCE_EVENT_TIMING_PUZZLE_PLAY);
        _view!.UpdateUI();
    }

    private void OnShortSubItem(PuzzlePresenter presenter, PuzzleSubItemType subItemType)
    {
        Bars.HideFooter();
        Bars.HideHeader();

        // What is still falling may end the stage. Its celebration waits for the window.
        presenter.Operability.Begin(PuzzleInterlude.Purchase);
        var window = presenter.PushCanvasTemplate<SingleItemPurchaseWindow>(SingleItemPurchaseWindow.TemplatePath);
        window.OnClosed += () =>
        {
            _view!.UpdateUI();
            Bars.ShowFooter();
            Bars.ShowHeader();
            presenter.Operability.End(PuzzleInterlude.Purchase);
        };
        window.Show(subItemType);
    }
}
