/*
 * Takes a name from the view and stores it in the player's profile. OnOk tests for blank text
 * first and for inhibited words second; a refusal opens a dialog and leaves this window open for
 * another try, while an accepted name is stored and the window closes.
 */
namespace Brindlecourt;

/// <summary>Refuses an empty or a rude name, and keeps any other as it was written.</summary>
public sealed class UserNameInputPresenter : WindowPresenter
{
    [FromTemplate] private UserNameInputView _view = null!;

    /// <summary>
    /// When false, OnBack leaves the window open.
    /// </summary>
    public bool EnableToCancel { get; set; } = true;

    protected override void OnCreate()
    {
        _view.OnOk = OnOk;
        _view.OnCancel = OnCancel;
    }

    public override void OnWindowOpenAnimationFinished()
    {
        // Something else may have opened on top during the animation, and writing must not begin
        // beneath it.
        if (IsTopCanvas())
        {
            _view.BeginWriting();
        }
    }

    public override void OnBack()
    {
        if (EnableToCancel)
        {
            RemoveFromStack();
        }
    }

    private void OnCancel() => RemoveFromStack();

    private void OnOk(string userName)
    {
        // False while an error dialog lies on top and after this window has been removed, so a
        // repeated OK neither stacks dialogs nor stores a name again.
        if (!IsTopCanvas())
        {
            return;
        }

        if (string.IsNullOrWhiteSpace(userName))
        {
            OpenDialogOkWithKey("UI_DIALOG_ERROR_INPUT_NAME_LENGTH", onOk: null);
        }
        else if (!MasterDataAccessor.InhibitedWordMasterData.ValidateWord(userName, InhibitedWordMasterInfo.InhibitedCondition.NameInput))
        {
            OpenDialogOkWithKey("UI_DIALOG_ERROR_INPUT_NAME_INHIVITED_WORD", onOk: null);
        }
        else
        {
            UserDataAccessorManager.ProfileDataAccessor.UpdateUserName(userName);

            // TODO: tell the game server (SendUpdateUserNameApi), once requests can be sent.
            RemoveFromStack();
        }
    }
}
