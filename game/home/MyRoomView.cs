namespace Brindlecourt;

/// <summary>The display of the home.</summary>
public sealed class MyRoomView : BaseView
{
    [FromTemplate] private ResourceHeader _header = null!;
    [FromTemplate] private Button _puzzleButton = null!;
    [FromTemplate] private Label _puzzleButtonText = null!;
    [FromTemplate] private VolumeSettingButton _soundButton = null!;

    public ResourceHeader Header => _header;

    public Button PuzzleButton => _puzzleButton;

    public VolumeSettingButton SoundButton => _soundButton;

    public string PuzzleButtonText
    {
        set => _puzzleButtonText.Text = value;
    }
}
