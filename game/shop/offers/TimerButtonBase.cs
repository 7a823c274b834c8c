using R3;

namespace Brindlecourt;

/// <summary>A button that counts down to the end of what it offers, and then goes away.</summary>
public class TimerButtonBase : Behaviour
{
    [FromTemplate] private Label _remainTime = null!;

    private int _finishedAt;
    private IDisposable? _timer;

    /// <summary>Shown when the time is up.</summary>
    public string FinishedText { get; set; } = "";

    public bool AutoHideAtFinished { get; set; } = true;

    public Action? OnClicked { get; set; }

    /// <summary>The time is up, and the button is about to go.</summary>
    public Action? OnAutoHidden { get; set; }

    public bool IsActive => Object.IsActiveItself;

    /// <param name="finishedAt">In Unix seconds of the server.</param>
    public void Show(int finishedAt)
    {
        Object.SetActive(true);
        _finishedAt = finishedAt;
        ClearTimer();
        _timer = RefreshTimer.Ticks.Subscribe(_ => UpdateRemainTime());
    }

    /// <inheritdoc cref="Show"/>
    /// <remarks>None hides it.</remarks>
    public void ShowUntil(int? finishedAt)
    {
        if (finishedAt is { } end)
        {
            Show(end);
        }
        else
        {
            Hide();
        }
    }

    public void Hide()
    {
        ClearTimer();
        Object.SetActive(false);
    }

    public void ClearTimer() => _timer?.Dispose();

    public void UpdateRemainTime()
    {
        var left = _finishedAt - ServerTime.UnixTimeNow;
        _remainTime.Text = left > 0 ? StringMasterData.FormatRemainTime(left) : FinishedText;
        if (left <= 0 && AutoHideAtFinished)
        {
            OnAutoHidden?.Invoke();
            Hide();
        }
    }

    protected override void OnCreate()
    {
        _remainTime.Text = "";
        Get<Button>()!.AddSafeClickEvent(() => OnClicked?.Invoke());
    }

    protected override void OnDestroyed() => ClearTimer();
}
