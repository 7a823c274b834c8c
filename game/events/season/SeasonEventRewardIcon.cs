/*
 * Shows a reward as a present box or as its first item, and passes taps on to whoever set the
 * handlers. UpdateState switches between the receive button, the received mark and neither.
 */
namespace Brindlecourt;

/// <summary>One reward of a level, with the button that takes it.</summary>
public sealed class SeasonEventRewardIcon : Behaviour
{
    [FromTemplate] private RewardItemIcon _icon = null!;
    [FromTemplate] private PresentBoxIcon _presentIcon = null!;
    [FromTemplate] private Button _button = null!;
    [FromTemplate] private Button _receiveButton = null!;
    [FromTemplate] private SceneObject _receivedIcon = null!;
    [FromTemplate] private SeasonEventLockedIcon? _lockedIcon;

    public Action? OnClicked { get; set; }

    public Action? OnReceive { get; set; }

    /// <summary>Only a paid reward has one.</summary>
    public SeasonEventLockedIcon? LockedIcon => _lockedIcon;

    protected override void OnCreate()
    {
        // The handler is looked up at each tap, so it may be set or replaced after creation;
        // without one the tap does nothing.
        _button.AddSafeClickEvent(() => OnClicked?.Invoke());
        _receiveButton.AddSafeClickEvent(() => OnReceive?.Invoke());
    }

    /// <summary>Shows the box, or without one the first item.</summary>
    public void Show(PresentBoxIconType box, IReadOnlyList<string> itemIds, IReadOnlyList<int> itemCounts)
    {
        var isBoxed = box != PresentBoxIconType.None;
        _presentIcon.Object.SetActive(isBoxed);
        _icon.Object.SetActive(!isBoxed);
        if (isBoxed)
        {
            _presentIcon.UpdateIcon(box);
        }
        else
        {
            // Empty lists give a null id and a count of 0 here instead of throwing.
            _icon.UpdateItem(itemIds.ElementAtOrDefault(0), itemCounts.ElementAtOrDefault(0), hideSingleItemCount: false);
        }
    }

    public void UpdateState(bool isReached, bool isReceived)
    {
        // Received wins over reached, so button and mark never show together. An unreached,
        // untaken level shows neither.
        _receiveButton.Object.SetActive(isReached && !isReceived);
        _receivedIcon.SetActive(isReceived);
    }

    public void HideLockIcon() => _lockedIcon?.Object.SetActive(false);
}
