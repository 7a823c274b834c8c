namespace Brindlecourt;

/// <summary>The tools that the player can use between two moves. A tool is taken up first, and then used on the board.</summary>
public sealed class PuzzleSubItemPresenter : Behaviour
{
    /// <summary>A tool was taken up, put away or used.</summary>
    public event Action? ChangedSelect;

    /// <summary>The tool in the player's hand; none while there is none.</summary>
    public PuzzleSubItemType? SelectedType { get; private set; }

    public bool IsSelected => SelectedType != null;

    public void SelectSubItem(PuzzleSubItemType subItemType) => Change(subItemType);

    public void CancelSelection() => Change(null);

    /// <summary>The tool in hand has begun to act on the board.</summary>
    public void OnUseSubItem() => CancelSelection();

    /// <summary>The stage is over.</summary>
    public void HideIfNeeded() => CancelSelection();

    private void Change(PuzzleSubItemType? subItemType)
    {
        SelectedType = subItemType;
        ChangedSelect?.Invoke();
    }
}
