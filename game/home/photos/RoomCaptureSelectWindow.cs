namespace Brindlecourt;

/// <summary>The picture menu: a picture of the room, or one with the camera. The figures still answer taps beneath it.</summary>
public sealed class RoomCaptureSelectWindow : BaseWindow<RoomCaptureSelectPresenter, RoomCaptureSelectView>
{
    /// <summary>A tap on the room.</summary>
    public Action<PointerEvent>? OnClicked { get; set; }

    public void AddCharacter(CharacterAssetInfo characterInfo) => Presenter.AddCharacter(characterInfo);

    public void Show() => Presenter.OnClicked = e => OnClicked?.Invoke(e);
}
