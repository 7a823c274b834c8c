using System.Collections;

namespace Brindlecourt;

/// <summary>A parcel on the bar of a room's progress.</summary>
public sealed class StoryListRewardIcon : Behaviour
{
    [FromTemplate] private Animator _animator = null!;
    [FromTemplate] private Button _button = null!;

    public Button Button => _button;

    public bool IsAnimating { get; private set; }

    public void PlayOpenAnimation(Action onFinished) => StartRoutine(Open(onFinished));

    public void PlayCloseAnimation() => _animator.SetTrigger(AnimationKey.CLOSE);

    private IEnumerator Open(Action onFinished)
    {
        IsAnimating = true;
        yield return _animator.PlayToEnd(AnimationKey.OPEN);
        IsAnimating = false;
        onFinished();
    }
}
