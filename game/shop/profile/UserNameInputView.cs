/*
 * Limits what can be typed, offers a first name, and hands the text to the presenter on the button
 * or the enter key alike. The presenter calls Write on each update to give or take the focus.
 */
namespace Brindlecourt;

/// <summary>The line for the name, which takes only so many letters, and only those that can be shown.</summary>
public sealed class UserNameInputView : WindowView
{
    [FromTemplate] private TextField _inputField = null!;
    [FromTemplate] private Label _limit = null!;
    [FromTemplate] private Button _okButton = null!;
    /// <summary>
    /// Null when the template has no cancel button, hence the null checks below.
    /// </summary>
    [FromTemplate] private Button? _cancelButton;

    public Action<string>? OnOk { get; set; }

    public Action? OnCancel { get; set; }

    public string UserName => TextInputUtility.ExtractDisplayableString(_inputField.Text);

    protected override void OnCreate()
    {
        _inputField.LeavesBackKey = true;
        var maxLength = MasterDataAccessor.ConstMasterData.GetConstInt("max_user_name", 0);
        // Tests the length before the letter is added: with a limit of 10, a text of 9 takes one
        // more and a text of 10 takes none.
        _inputField.Accepts = (text, letter) => text.Length < maxLength && TextInputUtility.CanDisplayText(letter);
        _limit.Text = StringMasterData.Format("UI_USER_NAME_LIMIT", maxLength);
        _okButton.AddSafeClickEvent(() => OnOk?.Invoke(_inputField.Text));
        _inputField.Entered += () => OnOk?.Invoke(_inputField.Text);
        _cancelButton?.AddSafeClickEvent(() => OnCancel?.Invoke());

        var name = TextInputUtility.ExtractDisplayableString(UserDataAccessorManager.ProfileDataAccessor.UserName);
        // Falls back to the default name when nothing displayable is left of the stored one.
        _inputField.Offer(name.Length > 0 ? name : StringMasterData.Get("DEFAULT_USER_NAME"));
    }

    /// <summary>Whatever the player clicks on, there is only one place to write.</summary>
    public void Write(bool mayWrite)
    {
        if (!mayWrite)
        {
            _inputField.Finish();
        }
        else if (TextField.Current is null)
        {
            _inputField.Begin();
        }
    }

    public void HideCancelButton() => _cancelButton?.Object.SetActive(false);
}
