namespace Brindlecourt;

/// <summary>Shows somebody at work on a step that is being paid. A tap or the back key cuts it short.</summary>
public sealed class StoryListConstructionWindow : DialogBoxBase
{
    [FromTemplate] private StoryListConstructionCharacter _mainCharacter = null!;
    [FromTemplate] private TouchBlocker _blocker = null!;

    protected override void OnCreate() => _blocker.OnClicked = OnBack;

    public void Show() => _mainCharacter.PlayAnimation(RemoveFromStack);

    public override void OnBack()
    {
        _mainCharacter.CancelAnimation();
        RemoveFromStack();
    }
}
