namespace Brindlecourt;

/// <summary>The head of the story list: the room's name and picture, and the bar of its progress with the rewards on the way.</summary>
public sealed class StoryListView : WindowView
{
    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private Label _progressTitle = null!;
    [FromTemplate] private Label _progress = null!;
    [FromTemplate] private Image _progressBar = null!;
    [FromTemplate] private StoryListUseStarAnimation _starAnimation = null!;
    [FromTemplate] private Area _rewardIconRoot = null!;
    [FromTemplate] private StoryListRewardIcon _rewardIconTemplate = null!;
    [FromTemplate] private Image _storyImage = null!;
    [FromTemplate] private SceneObject _storyIsEmpty = null!;
    [FromTemplate] private SceneObject _nextRoomWaits = null!;
    [FromTemplate] private Button _storyReplayButton = null!;
    [FromTemplate] private StoryListPhotograph _photograph = null!;
    [FromTemplate] private Image[] _following = [];

    // Seen while there is no picture of a room.
    [FromTemplate] private SceneObject _house = null!;

    private readonly Dictionary<int, StoryListRewardIcon> _rewardIcons = [];

    public Button CloseButton => _closeButton;

    public Button StoryReplayButton => _storyReplayButton;

    public bool IsAnimating => _starAnimation.IsAnimating || _rewardIcons.Values.Any(icon => icon.IsAnimating);

    public bool IsStoryEmpty
    {
        set => _storyIsEmpty.SetActive(value);
    }

    public bool IsNextRoomWaiting
    {
        set => _nextRoomWaits.SetActive(value);
    }

    protected override void OnCreate()
    {
        _storyImage.IsEnabled = false;
        IsStoryEmpty = false;
        IsNextRoomWaiting = false;
    }

    /// <param name="progress">From 0 to 1. The percentage is cut off, so that 100% means done.</param>
    public void UpdateProgress(float progress)
    {
        _progressBar.Amount = progress;
        _progress.Text = $"{(int)(progress * 100f)}%";
    }

    public void UpdateProgressTitle(string title) => _progressTitle.Text = title;

    public void ShowPhotograph(RoomPicture room)
    {
        _photograph.Show(room);
        _house.SetActive(false);
    }

    public void UpdateStoryImage(Sprite? sprite)
    {
        _house.SetActive(sprite is null);
        _storyImage.Sprite = sprite;
        _storyImage.IsEnabled = sprite is not null;
    }

    public void ShowFollowing(int count)
    {
        for (var i = 0; i < _following.Length; i++)
        {
            _following[i].Object.SetActive(i < count);
        }
    }

    public void UpdateFollowingIcon(int place, Sprite icon) => _following[place].Sprite = icon;

    public void PlayUseStarAnimation(Vector2 target, Action onFinished) => _starAnimation.PlayAnimation(target, onFinished);

    public void AddRewardIcon(int percentage, Action onClicked)
    {
        var icon = _rewardIconTemplate.Object.Copy(_rewardIconRoot.Object).Get<StoryListRewardIcon>()!;
        var way = _rewardIconRoot.Rectangle;
        icon.Object.LocalPosition = Vector2.Lerp(way.Min, way.Max, Math.Clamp(percentage / 100f, 0f, 1f));
        icon.Button.AddSafeClickEvent(onClicked);
        _rewardIcons[percentage] = icon;
    }

    public void PlayRewardIconOpenAnimation(int percentage, Action onFinished) => _rewardIcons[percentage].PlayOpenAnimation(onFinished);

    public void PlayRewardIconCloseAnimation(int percentage) => _rewardIcons[percentage].PlayCloseAnimation();
}
