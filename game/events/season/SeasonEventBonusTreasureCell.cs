/*
 * Passes clicks on the chest on to OnClicked, and swaps the lock for a description once the chest
 * is open to the player.
 */
namespace Brindlecourt;

/// <summary>The chest after the last level.</summary>
public sealed class SeasonEventBonusTreasureCell : Behaviour
{
    [FromTemplate] private Button _button = null!;
    [FromTemplate] private SeasonEventLockedIcon _lockedIcon = null!;
    [FromTemplate] private Label _description = null!;

    public Action? OnClicked { get; set; }

    public SeasonEventLockedIcon LockedIcon => _lockedIcon;

    protected override void OnCreate() => _button.AddSafeClickEvent(() => OnClicked?.Invoke());

    public void HideLockIcon()
    {
        _description.Text = StringMasterData.Get("SEASON_BONUS_TREASURE_CELL");
        // Takes the lock away at once; for the animated way a caller uses LockedIcon.
        _lockedIcon.Object.SetActive(false);
    }
}
