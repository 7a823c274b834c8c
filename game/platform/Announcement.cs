namespace Brindlecourt;

/// <summary>An advertisement: for five seconds, somebody of the house praises what they do.</summary>
public sealed class Announcement : SystemOverlay
{
    public const int Count = 3;

    [FromTemplate] private float _seconds = 5f;
    [FromTemplate] private SceneObject[] _films = [];
    [FromTemplate] private Label _secondsLeft = null!;
    [FromTemplate] private Image _clock = null!;
    [FromTemplate] private Button _closeButton = null!;

    private Action<bool>? _onHidden;
    private float _elapsedSeconds;
    private int _shownSeconds;
    private bool _isInBackground;

    public static Announcement Open() => Make<Announcement>("Prefab/Platform/Announcement");

    /// <param name="filmNo">From 0 to below <see cref="Count"/>.</param>
    /// <param name="onHidden">Hears whether it was watched to its end.</param>
    public void Play(int filmNo, Action<bool>? onHidden)
    {
        _onHidden = onHidden;
        _films[filmNo].SetActive(true);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _closeButton.AddSafeClickEvent(OnBack);
    }

    protected override void OnUpdate()
    {
        if (_isInBackground || IsClosing)
        {
            return;
        }

        _elapsedSeconds += Math.Min(Time.ScreenDelta, Time.LongestFrame);
        var left = Math.Max(_seconds - _elapsedSeconds, 0f);
        _clock.Amount = left / _seconds;
        if ((int)MathF.Ceiling(left) is var seconds && seconds != _shownSeconds)
        {
            _shownSeconds = seconds;
            _secondsLeft.Text = $"{seconds}";
        }

        if (left == 0f)
        {
            Hide(wasWatched: true);
        }
    }

    protected override void OnBackground(bool isInBackground) => _isInBackground = isInBackground;

    protected override void OnBack() => Hide(wasWatched: false);

    private void Hide(bool wasWatched) => Close(() => _onHidden?.Invoke(wasWatched));
}
