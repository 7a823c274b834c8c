namespace Brindlecourt;

/// <summary>Switches between the two lists of winners. Its label names the one that shows.</summary>
public sealed class ExtraRankingWinnerToggle : Behaviour
{
    [FromTemplate] private Button _button = null!;
    [FromTemplate] private Label _text = null!;
    [FromTemplate] private Mode _initialMode = Mode.WinnerRanking;

    public enum Mode
    {
        WinnerRanking,
        WinCountRanking,
    }

    public Action? OnModeChanged { get; set; }

    public Mode CurrentMode { get; private set; }

    protected override void OnCreate()
    {
        ChangeMode(_initialMode);
        _button.AddSafeClickEvent(() => ChangeMode(CurrentMode == Mode.WinnerRanking ? Mode.WinCountRanking : Mode.WinnerRanking));
    }

    private void ChangeMode(Mode mode)
    {
        CurrentMode = mode;
        _text.Text = StringMasterData.Get(mode == Mode.WinnerRanking ? "UI_EXTRA_WINNER_TOGGLE_WINNER" : "UI_EXTRA_WINNER_TOGGLE_WIN_COUNT");
        OnModeChanged?.Invoke();
    }
}
