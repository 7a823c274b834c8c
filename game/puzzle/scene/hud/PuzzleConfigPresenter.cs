namespace Brindlecourt;

/// <summary>The way out of a stage.</summary>
public sealed class PuzzleConfigPresenter : Behaviour
{
    [FromTemplate] private Button _configButton = null!;

    private Action _retireAction = null!;

    public void Init(Action retireAction)
    {
        _retireAction = retireAction;
        _configButton.AddSafeClickEvent(OnBack);
    }

    /// <summary>The back key, as long as the player has not moved.</summary>
    public void OnBack() => _retireAction();

    /// <summary>Something else needs the player's attention.</summary>
    public void HideIfNeeded()
    {
    }
}
