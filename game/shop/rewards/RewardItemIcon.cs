namespace Brindlecourt;

/// <summary>The picture of a reward, with how much of it there is.</summary>
public sealed class RewardItemIcon : Behaviour
{
    [FromTemplate] private Image _icon = null!;
    [FromTemplate] private Label? _count;

    public string? ItemKey { get; private set; }

    public void UpdateItem(string? itemKey, int count, bool hideSingleItemCount)
    {
        ItemKey = itemKey;
        _icon.Sprite = CommonSpriteProvider.Instance.GetRewardSprite(itemKey);

        // An image without a picture would be a white square.
        _icon.IsEnabled = _icon.Sprite is not null;
        _count?.Text = hideSingleItemCount ? "" : RewardUtility.GetRewardCountText(itemKey, count);
    }
}
