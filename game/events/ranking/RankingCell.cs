namespace Brindlecourt;

/// <summary>A row of any list of players. Rows are reused, so each update writes all of it.</summary>
public class RankingCell : Behaviour
{
    [FromTemplate] private ProfileIcon _profileIcon = null!;
    [FromTemplate] private RankingOrderText _order = null!;
    [FromTemplate] private Sprite _defaultBaseSprite = null!;
    [FromTemplate] private Sprite _ownBaseSprite = null!;
    [FromTemplate] private Image _baseImage = null!;
    [FromTemplate] private Label _playerName = null!;
    [FromTemplate] private Label _score = null!;
    [FromTemplate] private Image _eventGoalIcon = null!;
    [FromTemplate] private Button _rewardButton = null!;
    [FromTemplate] private RankingEventRewardIcon _rewardIcon = null!;

    public void UpdateCell(RankingEventCellData data, Sprite? goalIcon)
    {
        _order.UpdateOrder(data.Order);
        _profileIcon.UpdateIcon(ProfileIconProvider.Instance.GetProfileIcon(data.ProfileIconId));
        _profileIcon.UpdateGoldFrame(data.IsGoldFrameActivated);
        _playerName.Text = Shorten(TextInputUtility.ExtractDisplayableString(data.PlayerName));
        _score.Text = $"{data.Score}";
        _eventGoalIcon.Sprite = goalIcon;
        _baseImage.Sprite = data.IsSelfData ? _ownBaseSprite : _defaultBaseSprite;
        _rewardButton.Object.SetActive(false);
    }

    public void ShowReward(int iconType, Action onRewardPushed)
    {
        _rewardButton.Object.SetActive(true);
        _rewardButton.AddSafeClickEvent(onRewardPushed);
        _rewardIcon.UpdateIcon(iconType);
    }

    /// <summary>Somebody else's game may send the server a longer name than this one lets its player write.</summary>
    private static string Shorten(string name) =>
        name[..Math.Min(name.Length, MasterDataAccessor.ConstMasterData.GetConstInt("max_user_name", int.MaxValue))];
}
