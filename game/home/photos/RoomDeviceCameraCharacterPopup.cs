namespace Brindlecourt;

/// <summary>The bubble of a figure in the camera window. A tap closes it.</summary>
public sealed class RoomDeviceCameraCharacterPopup : SpeechBubble
{
    protected override void OnPopupPushed() => Hide();
}
