namespace Brindlecourt;

/// <summary>What the player has been given. All that is left to do with it is to show it.</summary>
public sealed record Receipt(IReadOnlyList<string> ItemKeys, IReadOnlyList<int> ItemCounts)
{
    public int Coins => ItemKeys.Zip(ItemCounts).Where(static item => item.First is "COIN" or "PAID_COIN").Sum(static item => item.Second);
}
