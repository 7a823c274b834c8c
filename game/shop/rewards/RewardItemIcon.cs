namespace Brindlecourt;

/// <summary>The picture of a reward, with how much of it there is.</summary>
public sealed class RewardItemIcon : Behaviour
{
    [FromTemplate] private Image _icon = null!;
    [FromTemplate] private Label? _count;

    public void UpdateItem(string? itemKey, int count, bool hideSingleItemCount)
    {
        _icon.Sprite = CommonSpriteProvider.Instance.GetRewardSprite(itemKey);

        // An image without a picture would be a white square.
        _icon.IsEnabled = _icon.Sprite is not null;
        _count?.Text = hideSingleItemCount ? "" : RewardUtility.GetRewardCountText(itemKey, count);
    }
}
