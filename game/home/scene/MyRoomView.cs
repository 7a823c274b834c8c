namespace Brindlecourt;

/// <summary>The room on the screen, and the header and the buttons around it.</summary>
public sealed class MyRoomView : BaseView
{
    // Between the first window and the second.
    private const int RaisedHeaderOrder = 15;

    [FromTemplate] private SceneObject _roomObjectRoot = null!;
    [FromTemplate] private ResourceHeader _header = null!;
    [FromTemplate] private Canvas _headerCanvas = null!;
    [FromTemplate] private Button _puzzleButton = null!;
    [FromTemplate] private Label _puzzleButtonText = null!;
    [FromTemplate] private Button _storyButton = null!;
    [FromTemplate] private Button _mansionButton = null!;
    [FromTemplate] private Button _configButton = null!;
    [FromTemplate] private Button _shareButton = null!;
    [FromTemplate] private RoomTouchArea _roomTouchArea = null!;
    [FromTemplate] private Animator _animator = null!;

    [FromTemplate] private Grid _leftButtons = null!;
    [FromTemplate] private Area _leftSide = null!;
    [FromTemplate] private SceneObject _rightButtons = null!;

    [FromTemplate] private SceneObject _playableStoryBadge = null!;
    [FromTemplate] private SceneObject _configBadge = null!;
    [FromTemplate] private SceneObject _mansionButtonBadge = null!;

    private (bool Buttons, bool Header) _wanted;
    private (bool Buttons, bool Header) _shown;

    public RoomAssetView? LoadedRoom { get; private set; }

    public SceneObject RoomObjectRoot => _roomObjectRoot;

    public RoomTouchArea RoomTouchArea => _roomTouchArea;

    public ResourceHeader Header => _header;

    public Button PuzzleButton => _puzzleButton;

    public Button StoryButton => _storyButton;

    public Button MansionButton => _mansionButton;

    public Button ConfigButton => _configButton;

    public Button ShareButton => _shareButton;

    public string PuzzleButtonText
    {
        set => _puzzleButtonText.Text = value;
    }

    public bool HasLeftSideEventUi => HasActiveChild(_leftButtons.Object);

    public bool HasRightSideEventUi => HasActiveChild(_rightButtons);

    public bool IsEnableRoomTouch => _roomTouchArea.Object.IsActiveItself;

    public bool IsUiShown => _wanted.Buttons;

    /// <summary>Only what is wanted at the end counts: a window that hands over to another must not let the buttons twitch.</summary>
    protected override void OnUpdate()
    {
        if (_shown.Buttons != _wanted.Buttons)
        {
            _animator.Play(_wanted.Buttons ? AnimationKey.OPEN : AnimationKey.CLOSE);
        }

        if (_shown.Header != _wanted.Header)
        {
            (_wanted.Header ? (Action)_header.Show : _header.Hide)();
        }

        // A window that keeps the header spends or refills what it counts, so it must not lie in that window's shade.
        _headerCanvas.SortingOrder = _wanted is (Buttons: false, Header: true) ? RaisedHeaderOrder : 0;
        _shown = _wanted;
    }

    protected override void OnEnabled() => Screen.Resized += PlaceLeftButtons;

    protected override void OnDisabled() => Screen.Resized -= PlaceLeftButtons;

    public void ShowUi() => _wanted = (true, true);

    public void HideUi() => _wanted = (false, false);

    public void ShowUiWithoutResourceHeader() => _wanted.Buttons = true;

    public void HideUiWithoutResourceHeader() => _wanted.Buttons = false;

    public void ShowHeader() => _wanted.Header = true;

    /// <summary>The room that was shown until now goes.</summary>
    public void SetRoom(RoomAssetView room)
    {
        LoadedRoom?.Object.Destroy();
        LoadedRoom = room;
        PlaceLeftButtons();
    }

    public void EnableRoomTouch() => SetRoomTouch(true);

    public void DisableRoomTouch() => SetRoomTouch(false);

    public void UpdatePlayableStoryBadge(bool visible) => _playableStoryBadge.SetActive(visible);

    public void UpdateConfigBadge(bool visible) => _configBadge.SetActive(visible);

    public void UpdateMansionBadge(bool visible) => _mansionButtonBadge.SetActive(visible);

    /// <summary>In a wide window they stand beside the room; else they keep clear of what hangs high on its left wall.</summary>
    private void PlaceLeftButtons()
    {
        _leftButtons.PerRow = Screen.IsWide ? 1 : 2;
        _leftSide.AnchoredPosition = _leftSide.AnchoredPosition with { Y = Screen.IsWide ? 0f : -(LoadedRoom?.ButtonsDrop ?? 0f) };
    }

    private static bool HasActiveChild(SceneObject column)
    {
        foreach (var button in column.Children)
        {
            if (button.IsActiveItself)
            {
                return true;
            }
        }

        return false;
    }

    private void SetRoomTouch(bool isEnabled)
    {
        _roomTouchArea.Object.SetActive(isEnabled);
        LoadedRoom?.UpdateCollider(isEnabled);
    }
}
