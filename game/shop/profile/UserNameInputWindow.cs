namespace Brindlecourt;

/// <summary>Asks for the player's name.</summary>
public sealed class UserNameInputWindow : BaseWindow<UserNameInputPresenter, UserNameInputView>
{
    /// <summary>For the story, which cannot go on without a name.</summary>
    public void HideCancel()
    {
        Presenter.EnableToCancel = false;
        View.HideCancelButton();
        View.TouchBlocker?.OnClicked = null;
    }
}
