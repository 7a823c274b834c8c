namespace Brindlecourt;

/// <summary>One item of a pack: a small picture with a count or a time.</summary>
public sealed class ShopItemCount : Behaviour
{
    [FromTemplate] private Label _count = null!;
    [FromTemplate] private Image _icon = null!;
    [FromTemplate] private SceneObject _defaultRoot = null!;
    [FromTemplate] private SceneObject _timeLimitRoot = null!;
    [FromTemplate] private Label _remainSec = null!;

    /// <summary>Slots without an item are hidden, and items without a slot are not shown.</summary>
    public static void Fill(IReadOnlyList<ShopItemCount> slots, IReadOnlyList<SaleView.SubItemProduct> products)
    {
        foreach (var (i, slot) in slots.Index())
        {
            slot.Object.SetActive(i < products.Count);
            if (i < products.Count)
            {
                slot.UpdateIcon(products[i].ItemId, products[i].Count);
            }
        }
    }

    public void UpdateIcon(string itemId, int count)
    {
        var hasTimeLimit = RewardUtility.HasTimeLimit(itemId);
        _icon.Sprite = CommonSpriteProvider.Instance.GetRewardSprite(itemId);
        _icon.IsEnabled = _icon.Sprite is not null;
        _timeLimitRoot.SetActive(hasTimeLimit);
        _defaultRoot.SetActive(!hasTimeLimit);
        _remainSec.Text = hasTimeLimit ? StringMasterData.FormatRemainTime(count) : "";
        _count.Text = hasTimeLimit || RewardUtility.IsProfileIcon(itemId) ? "" : StringMasterData.Format("UI_REWARD_COUNT", count);
    }
}
