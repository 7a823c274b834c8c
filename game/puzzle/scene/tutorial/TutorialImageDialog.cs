using System.Collections;

namespace Brindlecourt;

/// <summary>A lesson at home: a picture and a few words. It counts as seen when it is closed.</summary>
public sealed class TutorialImageDialog : DialogBoxBase
{
    private const string TemplatePath = "Prefab/Common/TutorialImageDialog";

    [FromTemplate] private Label _body = null!;
    [FromTemplate] private Image _lessonPicture = null!;
    [FromTemplate] private Button _okButton = null!;
    [FromTemplate] private Label _okText = null!;

    private TutorialMasterInfo? _tutorialMaster;
    private AssetHandle<Sprite>? _imageHandle;
    private Action? _goOn;

    /// <summary>The caller pushes it.</summary>
    public static TutorialImageDialog Create(TutorialMasterInfo tutorialMaster)
    {
        var dialog = Templates.Make(TemplatePath).Get<TutorialImageDialog>()!;
        dialog.Show(tutorialMaster);
        return dialog;
    }

    public void Show(TutorialMasterInfo tutorialMaster)
    {
        _tutorialMaster = tutorialMaster;
        _body.Text = StringMasterData.Get(tutorialMaster.TextKey);
        StartRoutine(UpdateImageRoutine(tutorialMaster.ImageName));
    }

    /// <summary>The button leads on to another scene. The back key still only closes the lesson.</summary>
    public void LeadTo(string textKey, Action goOn)
    {
        _okText.Text = StringMasterData.Get(textKey);
        _goOn = goOn;
    }

    public override void OnBack() => Finish(RemoveFromStack);

    protected override void OnCreate() => _okButton.AddSafeClickEvent(() => Finish(_goOn ?? RemoveFromStack));

    protected override void OnDestroyed() => _imageHandle?.Release();

    private void Finish(Action leave)
    {
        if (IsAnimating)
        {
            return;
        }

        if (_tutorialMaster != null)
        {
            UserDataAccessorManager.TutorialDataAccessor.FinishTutorial(_tutorialMaster.TutorialId);
        }

        leave();
    }

    private IEnumerator UpdateImageRoutine(string imageName)
    {
        _imageHandle?.Release();
        _imageHandle = Assets.Load<Sprite>(AssetAddressUtility.TutorialImageNameToAddress(imageName));
        _lessonPicture.IsEnabled = false;
        yield return _imageHandle;

        // Without a picture it would be a white surface.
        _lessonPicture.Sprite = _imageHandle.Result;
        _lessonPicture.IsEnabled = _imageHandle.Result != null;
    }
}
