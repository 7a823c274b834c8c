/*
 * Chooses the first scene as soon as the save file is open. StartScene goes straight to
 * ChooseScene when AtStartupInitializer has succeeded. Otherwise it hands the failed result,
 * TryStart and ChooseScene to SaveErrorDialog, because ChooseScene reads the profile and must not
 * run before the data are open.
 */
using System.Collections;

namespace Brindlecourt;

/// <summary>Shows the new player the choice of languages, and everybody else the title.</summary>
public sealed class InitialScenePresenter : ScenePresenter
{
    public override void OnBackKeyPushed()
    {
    }

    public void ChangeScene(string sceneName) => Scenes.Load(sceneName);

    protected override IEnumerator StartScene()
    {
        if (AtStartupInitializer.Result == FileSaveResult.Success)
        {
            ChooseScene();
        }
        else
        {
            SaveErrorDialog.Open(
                AtStartupInitializer.Result,
                AtStartupInitializer.TryStart,
                ChooseScene,
                (title, body, onOk) => OpenDialogOk(title, body, onOk));
        }

        yield break;
    }

    private void ChooseScene()
    {
        var profile = UserDataAccessorManager.ProfileDataAccessor;
        // A new player whose device speaks Japanese is not asked: "ja" is stored and the title
        // follows. For any other language the choice is left to LanguageSelect, and the return
        // keeps the title from being loaded as well.
        if (!profile.IsRegisteredUser)
        {
            if (DeviceInfo.Language != "ja")
            {
                ChangeScene(SceneName.LanguageSelect);
                return;
            }

            profile.UpdateLanguage("ja");
        }

        ChangeScene(SceneName.Title);
    }
}
