/*
 * Draws the one item on offer and passes both button taps on to whoever has set the two callbacks.
 */
namespace Brindlecourt;

/// <summary>The display of the timed offer.</summary>
public sealed class VideoRewardView : WindowView
{
    [FromTemplate] private Button _playVideoButton = null!;
    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private RewardItemContainer _itemContainer = null!;

    public Action? OnClosed { get; set; }

    public Action? OnPlayVideo { get; set; }

    public void UpdateItem(VideoRewardMasterInfo master) => _itemContainer.CreateItems([master.ItemId], [master.ItemCount]);

    protected override void OnCreate()
    {
        // The callback is looked up at each tap, so it may be set after OnCreate; until then a tap
        // does nothing.
        _closeButton.AddSafeClickEvent(() => OnClosed?.Invoke());
        _playVideoButton.AddSafeClickEvent(() => OnPlayVideo?.Invoke());
    }
}
