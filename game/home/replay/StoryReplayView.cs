namespace Brindlecourt;

/// <summary>A room, and in front of it the list of rooms or that of one room's stories.</summary>
public sealed class StoryReplayView : BaseView
{
    [FromTemplate] private Animator _uiAnimator = null!;
    [FromTemplate] private StoryReplayRoom _room = null!;
    [FromTemplate] private SceneObject _roomList = null!;
    [FromTemplate] private SceneObject _storyList = null!;
    [FromTemplate] private Button _backButton = null!;
    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private Button _backToRoomButton = null!;
    [FromTemplate] private Label _roomName = null!;

    public StoryReplayRoom Room => _room;

    public Button BackButton => _backButton;

    public Button CloseButton => _closeButton;

    public Button BackToRoomButton => _backToRoomButton;

    protected override void OnCreate() => ShowRoomList();

    public void ShowRoomList() => Show(StringMasterData.Get("UI_STORY_REPLAY_ROOM_LIST"), isRoomSelected: false);

    public void ShowStoryList(string roomName) => Show(roomName, isRoomSelected: true);

    public void ShowUi() => _uiAnimator.SetTrigger(AnimationKey.OPEN);

    public void HideUi() => _uiAnimator.SetTrigger(AnimationKey.CLOSE);

    private void Show(string header, bool isRoomSelected)
    {
        _roomName.Text = header;
        _roomList.SetActive(!isRoomSelected);
        _storyList.SetActive(isRoomSelected);
        _backButton.Object.SetActive(isRoomSelected);
    }
}
