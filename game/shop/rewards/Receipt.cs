namespace Brindlecourt;

/// <summary>What the player has been given. All that is left to do with it is to show it.</summary>
public sealed record Receipt(IReadOnlyList<string> ItemKeys, IReadOnlyList<int> ItemCounts);
