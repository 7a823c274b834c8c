namespace Brindlecourt;

/// <summary>What the player is about to play, and what they can take along. After a lost stage it offers another try.</summary>
public sealed class PuzzleStartConfirmationWindow : BaseWindow<PuzzleStartConfirmationPresenter, PuzzleStartConfirmationView>
{
    public const string TemplatePath = "Prefab/Puzzle/UI/PuzzleStartConfirmationWindow";

    /// <summary>Runs when the window begins to close, for the screen beneath to come back.</summary>
    public Action? CloseCallback { get; set; }

    public override void PlayCloseAnimation(Action onFinished)
    {
        CloseCallback?.Invoke();
        base.PlayCloseAnimation(onFinished);
    }
}
