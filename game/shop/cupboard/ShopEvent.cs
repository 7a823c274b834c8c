namespace Brindlecourt;

/// <summary>What a cell can ask of the shop.</summary>
public sealed record ShopEvent(
    Action<ShopMasterInfo, IapMasterInfo> OnBuyItem,
    Action OnMoreItem,
    Action<ShopMasterInfo, IapMasterInfo> OnItemDetail,
    Action OnBuyGoldTicket);
