namespace Brindlecourt;

/// <summary>What rewards are called.</summary>
public static class RewardUtility
{
    public static bool IsProfileIcon(string? itemKey) => itemKey?.Contains("PROFILE_ICON_", StringComparison.Ordinal) ?? false;
}
