namespace Brindlecourt;

/// <summary>One find of a special sale. Coins have a picture of their own; all else looks as it will in the reward dialog.</summary>
public sealed class SpecialSaleItemIcon : Behaviour
{
    [FromTemplate] private Label _coinCount = null!;
    [FromTemplate] private SceneObject _coinRoot = null!;
    [FromTemplate] private SceneObject _defaultItemRoot = null!;
    [FromTemplate] private RewardItemIconProvider _iconProvider = null!;

    private SceneObject? _shownIcon;

    public void UpdateItem(string itemKey, int itemCount)
    {
        _shownIcon?.Destroy();
        _coinRoot.SetActive(itemKey == "COIN");
        if (itemKey == "COIN")
        {
            _coinCount.Text = RewardUtility.GetRewardCountText(itemKey, itemCount);
        }
        else
        {
            _shownIcon = _iconProvider.Find(itemKey).Object.Copy(_defaultItemRoot);
            _shownIcon.Get<RewardItemIcon>()!.UpdateItem(itemKey, itemCount, hideSingleItemCount: false);
        }
    }
}
