namespace Brindlecourt;

/// <summary>A prize on the wheel; a single thing shows no number.</summary>
public sealed class DailyBonusItemIcon : Behaviour
{
    [FromTemplate] private Image _icon = null!;
    [FromTemplate] private Label _count = null!;

    public void UpdateItem(string itemKey, int count)
    {
        _icon.Sprite = CommonSpriteProvider.Instance.GetRewardSprite(itemKey);
        _icon.IsEnabled = _icon.Sprite is not null;
        _count.Text = count == 1 ? "" : RewardUtility.GetRewardCountText(itemKey, count, prefix: itemKey == "COIN" ? "" : "×");
    }
}
