using System.Collections;

namespace Brindlecourt;

/// <summary>The figure that works in the step window.</summary>
public sealed class StoryListConstructionCharacter : Behaviour
{
    private const string ANIMATION_NAME = "animation";

    [FromTemplate] private FigurePlayer _skeleton = null!;

    public void PlayAnimation(Action onFinished) => StartRoutine(AnimationRoutine(onFinished));

    public void CancelAnimation() => StopAllRoutines();

    private IEnumerator AnimationRoutine(Action onFinished)
    {
        var entry = _skeleton.Find(ANIMATION_NAME) is { } animation ? _skeleton.Play(0, animation) : null;
        while (entry is { IsComplete: false })
        {
            yield return null;
        }

        onFinished();
    }
}
