namespace Brindlecourt;

/// <summary>The way to the season's gold ticket, with the first profile icon that it would bring.</summary>
public sealed class ShopGoldTicketCell : ShopCell
{
    [FromTemplate] private Image _profileIconSlot = null!;
    [FromTemplate] private SceneObject _profileIconFrame = null!;
    [FromTemplate] private SceneObject _noProfileIconFrame = null!;
    [FromTemplate] private Button _purchaseButton = null!;

    public ShopGoldTicketCell OnInitializeCell(IEnumerable<SeasonEventRewardMasterInfo> rewards, ShopEvent shopEvent)
    {
        var iconKey = rewards.SelectMany(static reward => reward.PaidItemIds).FirstOrDefault(RewardUtility.IsProfileIcon);
        _profileIconSlot.Sprite = CommonSpriteProvider.Instance.GetRewardSprite(iconKey);
        _profileIconFrame.SetActive(iconKey is not null);
        _noProfileIconFrame.SetActive(iconKey is null);
        _purchaseButton.AddSafeClickEvent(shopEvent.OnBuyGoldTicket);
        return this;
    }
}
