using System.Collections;

namespace Brindlecourt;

/// <summary>A lesson at home: a picture and a few words. It counts as seen when it is closed.</summary>
public sealed class TutorialImageDialog : DialogBoxBase
{
    private const string TemplatePath = "Prefab/Common/TutorialImageDialog";

    [FromTemplate] private Label _body = null!;
    [FromTemplate] private Image _lessonPicture = null!;
    [FromTemplate] private Button _okButton = null!;

    private TutorialMasterInfo? _tutorialMaster;
    private AssetHandle<Sprite>? _imageHandle;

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

    public override void OnBack()
    {
        if (IsAnimating)
        {
            return;
        }

        if (_tutorialMaster != null)
        {
            UserDataAccessorManager.TutorialDataAccessor.FinishTutorial(_tutorialMaster.TutorialId);
        }

        RemoveFromStack();
    }

    protected override void OnCreate() => _okButton.AddSafeClickEvent(OnBack);

    protected override void OnDestroyed() => _imageHandle?.Release();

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
