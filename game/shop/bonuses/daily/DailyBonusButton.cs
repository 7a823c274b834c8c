using R3;

namespace Brindlecourt;

/// <summary>The way to the wheel at home. It counts down, and takes taps from the second in which the wheel is ready.</summary>
public sealed class DailyBonusButton : Behaviour
{
    [FromTemplate] private Button _button = null!;
    [FromTemplate] private Animator _animator = null!;
    [FromTemplate] private Label _remainTime = null!;

    private int _activateAt;
    private IDisposable? _timer;

    public Action? OnClicked { get; set; }

    public bool IsActive => Object.IsActiveItself;

    protected override void OnCreate() => _button.AddSafeClickEvent(() => OnClicked?.Invoke());

    protected override void OnDestroyed() => ClearTimer();

    public void UpdateActivateTime(int activateAt)
    {
        _activateAt = activateAt;
        _timer ??= RefreshTimer.Ticks.Subscribe(_ => UpdateRemainTime());
        UpdateRemainTime();
    }

    public void ClearTimer()
    {
        _timer?.Dispose();
        _timer = null;
    }

    private void UpdateRemainTime()
    {
        var remaining = _activateAt - ServerTime.UnixTimeNow;
        _remainTime.Text = remaining > 0 ? StringMasterData.FormatRemainTime(remaining) : "";
        UpdateActiveAnimation(remaining <= 0);
        if (remaining <= 0)
        {
            ClearTimer();
        }
    }

    private void UpdateActiveAnimation(bool active)
    {
        // Not IsInteractable, which would fade the countdown.
        _button.IsEnabled = active;
        _animator.Continue(active ? AnimationKey.OPEN : AnimationKey.IDLE);
    }
}
