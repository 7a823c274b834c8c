using R3;

namespace Brindlecourt;

/// <summary>A text that counts down to a time and stays at zero.</summary>
public sealed class RemainTimeText : Behaviour
{
    private IDisposable? _timer;
    private Label? _text;

    public Label Text => _text ??= Get<Label>()!;

    /// <param name="finishedAt">In Unix seconds of the server.</param>
    public void UpdateFinishedTime(int finishedAt)
    {
        StopTimer();
        Show();
        _timer = RefreshTimer.Ticks.Subscribe(_ => Show());

        void Show() => Text.Text = StringMasterData.FormatRemainTime(finishedAt - ServerTime.UnixTimeNow);
    }

    public void StopTimer() => _timer?.Dispose();

    protected override void OnDestroyed() => StopTimer();
}
