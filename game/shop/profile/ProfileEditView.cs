/*
 * Shows the portrait and name it is given and forwards the three buttons to delegates that the
 * presenter sets. It stores nothing, so a choice that is not saved can be previewed here freely.
 */
namespace Brindlecourt;

/// <summary>The player's portrait and name above the list, and the editor's buttons.</summary>
public sealed class ProfileEditView : WindowView
{
    [FromTemplate] private ProfileIcon _portrait = null!;
    [FromTemplate] private Label _userName = null!;
    [FromTemplate] private Button _userNameButton = null!;
    [FromTemplate] private Button _saveButton = null!;
    [FromTemplate] private Button _closeButton = null!;

    public Action? OnSaved { get; set; }

    public Action? OnClosed { get; set; }

    public Action? OnClickUserName { get; set; }

    protected override void OnCreate()
    {
        _userNameButton.AddSafeClickEvent(() => OnClickUserName?.Invoke());
        _saveButton.AddSafeClickEvent(() => OnSaved?.Invoke());
        _closeButton.AddSafeClickEvent(() => OnClosed?.Invoke());
    }

    /// <summary>
    /// Strips what cannot be displayed from the shown text only; the stored name stays as it is.
    /// </summary>
    public void UpdateUserName(string userName) => _userName.Text = TextInputUtility.ExtractDisplayableString(userName);

    /// <summary>
    /// Sets picture and frame together, so a new selection keeps the frame in step.
    /// </summary>
    public void UpdatePortrait(Sprite sprite, bool isGoldFrame)
    {
        _portrait.UpdateIcon(sprite);
        _portrait.UpdateGoldFrame(isGoldFrame);
    }
}
