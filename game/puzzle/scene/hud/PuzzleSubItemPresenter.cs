namespace Brindlecourt;

/// <summary>The tools that the player can use between two moves. None is at hand yet.</summary>
public sealed class PuzzleSubItemPresenter : Behaviour
{
    /// <summary>A tool was taken up, put away or used.</summary>
    public event Action? ChangedSelect;

    /// <summary>Whether the player holds a tool.</summary>
    public bool IsSelected { get; private set; }

    public void CancelSelection()
    {
        ChangedSelect?.Invoke();
        IsSelected = false;
    }

    /// <summary>The stage is over.</summary>
    public void HideIfNeeded() => CancelSelection();
}
