/*
 * Shows an icon for each item that can still be won, and passes taps on its two buttons to whoever
 * has set the callbacks.
 */
namespace Brindlecourt;

/// <summary>The display of the support-item chance: what could be won, and the two answers.</summary>
public sealed class SupportItemChanceView : WindowView
{
    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private Button _rewardAdButton = null!;
    [FromTemplate] private SupportItemChanceItemIcon[] _itemIcons = [];

    public Action? OnClosed { get; set; }

    public Action? OnRewardAd { get; set; }

    public void HideExcludedSupportItems(PuzzleSupportItemTypes excludedItems)
    {
        foreach (var icon in _itemIcons)
        {
            icon.Object.SetActive(!excludedItems.HasFlag(icon.SupportItemType));
        }
    }

    protected override void OnCreate()
    {
        // The callback is looked up at the tap, so it may be set after OnCreate, and a tap before
        // that does nothing.
        _closeButton.AddSafeClickEvent(() => OnClosed?.Invoke());
        _rewardAdButton.AddSafeClickEvent(() => OnRewardAd?.Invoke());
    }
}
