using System.Collections;

namespace Brindlecourt;

/// <summary>The card of a story in the list: its icon, its title, how many steps are paid and what the next one costs.</summary>
public sealed class StoryListCell : Behaviour
{
    [FromTemplate] private Image _icon = null!;
    [FromTemplate] private Label _description = null!;
    [FromTemplate] private Label _descriptionWithProgress = null!;
    [FromTemplate] private Label _cost = null!;
    [FromTemplate] private Button _playButton = null!;
    [FromTemplate] private Animator _animator = null!;
    [FromTemplate] private SceneObject _starTargetPosition = null!;
    [FromTemplate] private SceneObject _progressRoot = null!;
    [FromTemplate] private Image _progressBar = null!;
    [FromTemplate] private Label _progressText = null!;
    [FromTemplate] private float _progressAnimationDuration = 0.6f;
    [FromTemplate] private Animator _buttonAnimator = null!;
    [FromTemplate] private AssetReference _seProgress = null!;
    [FromTemplate] private Label _deed = null!;

    private Tween? _progressTween;

    public Button PlayButton => _playButton;

    public Vector2 StarTargetWorldPosition => _starTargetPosition.Position;

    public void UpdateDescription(string desc, bool withProgressBar)
    {
        _description.Text = withProgressBar ? "" : desc;
        _descriptionWithProgress.Text = withProgressBar ? desc : "";
    }

    public void UpdateIcon(Sprite? iconSprite)
    {
        _icon.Sprite = iconSprite;
        _icon.IsEnabled = iconSprite is not null;
    }

    public void UpdateCost(int cost) => _cost.Text = $"{cost}";

    /// <summary>What the button says beside the price.</summary>
    public void UpdateDeed(string deed) => _deed.Text = deed;

    /// <summary>A story of one step has no bar.</summary>
    public void UpdateProgress(int totalSteps, int currentStep, bool animate)
    {
        _progressTween?.Stop();
        _progressRoot.SetActive(totalSteps > 1);
        if (totalSteps <= 1)
        {
            return;
        }

        _progressText.Text = $"{currentStep}/{totalSteps}";
        var amount = Math.Clamp((float)currentStep / totalSteps, 0f, 1f);
        if (animate)
        {
            _progressTween = Object.ChangeValue(_progressBar.Amount, amount, _progressAnimationDuration, value => _progressBar.Amount = value)
                .With(Curve.OutCubic);
            SEManager.Instance.Play(_seProgress);
        }
        else
        {
            _progressBar.Amount = amount;
        }
    }

    public void Hide() => _animator.SetTrigger(AnimationKey.HIDE);

    public void PlayAnimationIn() => _animator.SetTrigger(AnimationKey.IN);

    public IEnumerator PlayAnimationOut() => _animator.PlayToEnd(AnimationKey.OUT);

    public void PlayShowButtonAnimation() => _buttonAnimator.SetTrigger(AnimationKey.SHOW);

    public void PlayHideButtonAnimation() => _buttonAnimator.SetTrigger(AnimationKey.HIDE);

    public IEnumerator PlayCheckButtonAnimation() => _buttonAnimator.PlayToEnd(AnimationKey.CHECK);
}
