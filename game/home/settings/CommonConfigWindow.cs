namespace Brindlecourt;

/// <summary>The game's one menu: the switches, and the ways to presents, help and the account.</summary>
public sealed class CommonConfigWindow : BaseWindow<CommonConfigPresenter, CommonConfigView>
{
    /// <summary>Runs when the window begins to close.</summary>
    public Action? CloseCallback { get; set; }

    public override void PlayCloseAnimation(Action onFinished)
    {
        CloseCallback?.Invoke();
        base.PlayCloseAnimation(onFinished);
    }
}
