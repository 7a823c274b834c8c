namespace Brindlecourt;

/// <summary>Shows a picture of the room, or one from the camera, before the player shares it.</summary>
public sealed class ShareToSnsWindow : BaseWindow<ShareToSnsPresenter, ShareToSnsView>
{
    public const string TemplatePath = "Prefab/ShareToSns/ShareToSnsWindow";

    /// <summary>Photographs the room.</summary>
    public void Show(string message) => Presenter.Show(message);

    public void Show(string message, Texture? imageToPost) => Presenter.Show(message, imageToPost);
}
