/*
 * Takes a language from the view's buttons, has it confirmed, stores it and goes on to the title.
 * StartScene connects OnLanguageSelected to the view, and the OK of its dialog leads to
 * SelectLanguage. A cancel changes nothing, so the player can tap again.
 */
using System.Collections;

namespace Brindlecourt;

/// <summary>Asks the new player which language to speak, once in that language.</summary>
public sealed class LanguageSelectPresenter : ScenePresenter
{
    [FromTemplate] private LanguageSelectView _view = null!;

    public override void OnBackKeyPushed()
    {
    }

    public void OnLanguageSelected(string language)
    {
        // Only "ja" gets the JA keys; any other value ends in EN, as in
        // UI_DIALOG_LANG_CONFIRM_YES_EN.
        var ending = language == "ja" ? "JA" : "EN";
        OpenDialogOkCancelWithKey(
            "",
            $"UI_DIALOG_LANG_CONFIRM_{ending}",
            $"UI_DIALOG_LANG_CONFIRM_YES_{ending}",
            $"UI_DIALOG_LANG_CONFIRM_NO_{ending}",
            () => SelectLanguage(language),
            null);
    }

    public void SelectLanguage(string language)
    {
        // Cut off first, so that a tap during the change of scene cannot open another dialog.
        _view.OnSelected = null;
        UserDataAccessorManager.ProfileDataAccessor.UpdateLanguage(language);

        // Texts are kept in one language at a time.
        MasterDataAccessor.ClearCache();
        SceneNavigator.Instance.Change(SceneName.Title);
    }

    protected override IEnumerator StartScene()
    {
        _view.OnSelected += OnLanguageSelected;
        SceneNavigator.Instance.BeginFadeInIfNeeded();
        yield break;
    }
}
