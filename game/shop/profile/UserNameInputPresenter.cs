/*
 * Checks the name that the view hands over, stores it in the profile, and then reports it to the
 * server without waiting. A refused name opens a dialog and leaves the window up for another try.
 * EnableToCancel decides whether going back may close it.
 */
using System.Collections;

namespace Brindlecourt;

/// <summary>Refuses an empty or a rude name, and keeps any other as it was written.</summary>
public sealed class UserNameInputPresenter : WindowPresenter
{
    [FromTemplate] private UserNameInputView _view = null!;

    public bool EnableToCancel { get; set; } = true;

    protected override void OnCreate()
    {
        _view.OnOk = OnOk;
        _view.OnCancel = OnCancel;
    }

    /// <summary>
    /// Runs on each update, so typing stops while a dialog lies on top and resumes once it has
    /// closed.
    /// </summary>
    protected override void OnUpdate() => _view.Write(IsTopCanvas());

    public override void OnBack()
    {
        if (EnableToCancel)
        {
            RemoveFromStack();
        }
    }

    /// <summary>
    /// Does not ask EnableToCancel; HideCancel takes the button away as well when it clears that
    /// flag.
    /// </summary>
    private void OnCancel() => RemoveFromStack();

    private void OnOk(string userName)
    {
        // A name of spaces alone counts as empty.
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

            // On the navigator, which outlives the window.
            SceneNavigator.Instance.StartRoutine(SendUpdateUserNameApi(userName));
            RemoveFromStack();
        }
    }

    /// <summary>For the rankings. The name holds here whatever the server answers.</summary>
    private static IEnumerator SendUpdateUserNameApi(string userName)
    {
        // Without a registered and logged-in user nothing is sent, and the name stays local.
        if (UserDataAccessorManager.ProfileDataAccessor is { IsRegisteredUser: true, IsLoggedIn: true } profile)
        {
            using var request = ApiRequest.Create(
                Api.ApiType.UpdateUserName, new ApiSchema.UpdateUserName.Request { user_id = profile.UserId, name = userName });
            yield return request.Send();
        }
    }
}
