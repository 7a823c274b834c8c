namespace Brindlecourt;

/// <summary>The items for the puzzle: those to take along, also without limit for a time, and those to use on the board.</summary>
public sealed class ItemPossessionNumDataAccessor
{
    private const int FirstGift = 2;

    private readonly Dictionary<PuzzleSupportItemTypes, ItemPossessionNum> _supportItemPossessionNumDict =
        EnumUtility.GetAllInList<PuzzleSupportItemTypes>()
            .ToDictionary(type => type, type => new ItemPossessionNum(UserDataKey.SUPPORT_ITEM_POSSESSION_NUM + type, FirstGift));

    private readonly Dictionary<PuzzleSubItemType, ItemPossessionNum> _subItemPossessionNumDict =
        EnumUtility.GetAllInList<PuzzleSubItemType>()
            .ToDictionary(type => type, type => new ItemPossessionNum(UserDataKey.SUB_ITEM_POSSESSION_NUM + type, FirstGift));

    private readonly Dictionary<PuzzleSupportItemTypes, InfiniteItemLimit> _infiniteSupportItemLimits =
        EnumUtility.GetAllInList<PuzzleSupportItemTypes>()
            .ToDictionary(type => type, type => new InfiniteItemLimit(UserDataKey.INFINITE_SUPPORT_ITEM + type));

    public int GetSupportItemNum(PuzzleSupportItemTypes supportItemType) => _supportItemPossessionNumDict[supportItemType].CurrentNum;

    public int GetSubItemNum(PuzzleSubItemType subItemType) => _subItemPossessionNumDict[subItemType].CurrentNum;

    public void AddSupportItem(PuzzleSupportItemTypes supportItemType, int num) =>
        _supportItemPossessionNumDict[supportItemType].Add(num);

    public void AddSubItem(PuzzleSubItemType subItemType, int num) => _subItemPossessionNumDict[subItemType].Add(num);

    public void ConsumeSupportItem(PuzzleSupportItemTypes supportItemType, int num) =>
        _supportItemPossessionNumDict[supportItemType].Consume(num);

    public void ConsumeSubItem(PuzzleSubItemType subItemType, int num) => _subItemPossessionNumDict[subItemType].Consume(num);

    public bool IsInfiniteSupportItemEnabled(PuzzleSupportItemTypes supportItemType) =>
        _infiniteSupportItemLimits[supportItemType].IsEnabled(ServerTime.UnixTimeNow);

    public int CalcRemainInfiniteSupportItem(PuzzleSupportItemTypes supportItemType) =>
        _infiniteSupportItemLimits[supportItemType].CalcRemainSec(ServerTime.UnixTimeNow);

    public void AddInfiniteSupportItem(PuzzleSupportItemTypes supportItemType, int seconds) =>
        _infiniteSupportItemLimits[supportItemType].Extend(seconds, ServerTime.UnixTimeNow);
}
