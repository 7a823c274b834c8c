using System.Collections;

namespace Brindlecourt;

/// <summary>A parcel on the bar, opened once its day has come.</summary>
public sealed class LoginBonusTotalRewardIcon : Behaviour
{
    private const float PauseSeconds = 0.25f;

    [FromTemplate] private Label _day = null!;
    [FromTemplate] private Button _button = null!;
    [FromTemplate] private SceneObject _received = null!;
    [FromTemplate] private SceneObject _notReceived = null!;
    [FromTemplate] private Image _presentIcon = null!;
    [FromTemplate] private Sprite _defaultPresentSprite = null!;
    [FromTemplate] private Sprite _richPresentSprite = null!;
    [FromTemplate] private Animator _animator = null!;

    public Action? OnClicked { get; set; }

    protected override void OnCreate() => _button.AddSafeClickEvent(() => OnClicked?.Invoke());

    public void Initialize(TotalLoginBonusRewardMasterInfo reward, bool isReceived)
    {
        _day.Text = isReceived ? "" : $"{reward.Day}";
        UpdateReceivedState(isReceived);
    }

    public void UpdateReceivedState(bool isReceived)
    {
        _received.SetActive(isReceived);
        _notReceived.SetActive(!isReceived);
    }

    public void UpdatePresentIcon(bool isRichPresent) => _presentIcon.Sprite = isRichPresent ? _richPresentSprite : _defaultPresentSprite;

    public void PlayReceiveAnimation(Action onFinished) => StartRoutine(Open(onFinished));

    private IEnumerator Open(Action onFinished)
    {
        yield return _animator.PlayToEnd(AnimationKey.OPEN);
        yield return Wait.Seconds(PauseSeconds);
        onFinished();
    }
}
