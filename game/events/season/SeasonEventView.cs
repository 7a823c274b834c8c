/*
 * Holds the window's parts and turns button taps into callbacks, leaving all decisions to the
 * presenter. The presenter sets the callbacks when it is created, and reaches the list, the bar
 * and the ticket display directly through the properties.
 */
namespace Brindlecourt;

/// <summary>The display of the season window.</summary>
public sealed class SeasonEventView : WindowView
{
    [FromTemplate] private Label _title = null!;
    [FromTemplate] private RemainTimeText _remainTime = null!;
    [FromTemplate] private SeasonEventProgressBar _progressBar = null!;
    [FromTemplate] private SeasonEventRewardContainer _cellContainer = null!;
    [FromTemplate] private Button _infoButton = null!;
    [FromTemplate] private Button _pointInfoButton = null!;
    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private SeasonEventGoldTicketView _goldTicket = null!;
    [FromTemplate] private SceneObject _particleRoot = null!;

    public Action? OnInfoClicked { get; set; }

    public Action? OnPointInfoClicked { get; set; }

    public Action? OnClosed { get; set; }

    public SeasonEventRewardContainer CellContainer => _cellContainer;

    public SeasonEventProgressBar ProgressBar => _progressBar;

    public SeasonEventGoldTicketView GoldTicket => _goldTicket;

    protected override void OnCreate()
    {
        // The lambdas read the callbacks at the moment of the tap, so the order in which view and
        // presenter are created does not matter. An unset callback is skipped.
        _infoButton.AddSafeClickEvent(() => OnInfoClicked?.Invoke());
        _pointInfoButton.AddSafeClickEvent(() => OnPointInfoClicked?.Invoke());
        _closeButton.AddSafeClickEvent(() => OnClosed?.Invoke());
    }

    public void UpdateTitle(string text) => _title.Text = text;

    public void UpdateFinishTime(int finishedAt) => _remainTime.UpdateFinishedTime(finishedAt);

    /// <summary>
    /// Each call makes another copy under _particleRoot, so it belongs in a step that runs once per
    /// unlock.
    /// </summary>
    public void ShowUnlockEffect() => Templates.Make("Prefab/SeasonEvent/SeasonEventPaperParticle", _particleRoot);
}
