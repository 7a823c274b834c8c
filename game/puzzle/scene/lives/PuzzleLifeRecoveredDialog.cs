namespace Brindlecourt;

/// <summary>The player has lives again. The button leads on to the stage; a tap beside the dialog only closes it.</summary>
public sealed class PuzzleLifeRecoveredDialog : DialogBoxBase
{
    public const string TemplatePath = "Prefab/Common/PuzzleLifeRecoveredDialog";

    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private TouchBlocker _blocker = null!;

    public Action? OnClickCloseButton { get; set; }

    public override void OnBack() => RemoveFromStack();

    protected override void OnCreate()
    {
        _blocker.OnClicked += OnBack;
        _closeButton.AddSafeClickEvent(() =>
        {
            RemoveFromStack();
            OnClickCloseButton?.Invoke();
        });
    }
}
