using System.Collections;

namespace Brindlecourt;

/// <summary>Passes the time: now and then another face and another gesture.</summary>
public sealed class RoomCharacterStateMachineIdle(RoomCharacter roomCharacter) : RoomCharacterStateMachine(roomCharacter)
{
    private Routine? _routine;

    public override void OnStarted()
    {
        Character.HidePopupIfNeeded();
        _routine = Character.StartRoutine(PassTime());
    }

    public override void OnFinished() => _routine?.Stop();

    public override void OnDisabled() => _routine?.Stop();

    public override void OnTapped() => Character.ChangeState(new RoomCharacterStateMachinePopup(Character));

    /// <summary>Never the last of several; the lists of the rooms end with a repeat.</summary>
    private static string Pick(IReadOnlyList<string> candidates) => candidates[Chance.Range(0, candidates.Count - 1)];

    private IEnumerator PassTime()
    {
        var pause = Wait.Seconds(0f);
        while (true)
        {
            ChangeFace();
            var seconds = ChangeGesture();
            Character.Skeleton.Refresh();
            yield return pause.Again(seconds + Chance.Range(Character.RandomAnimationIntervalMin, Character.RandomAnimationIntervalMax));
        }
    }

    private void ChangeFace()
    {
        if (Character.CandidateFaceAnimations.Count > 0)
        {
            Character.CharacterAnimation.ChangeFace(Pick(Character.CandidateFaceAnimations));
        }
        else
        {
            Character.CharacterAnimation.ChangeDefaultFace();
        }
    }

    /// <summary>Answers how many seconds it takes.</summary>
    private float ChangeGesture()
    {
        var animation = Character.CharacterAnimation;
        if (Character.CandidateBodyAnimations.Count == 0)
        {
            return animation.PlayDefaultBodyAnimation()?.Animation.Seconds ?? 0f;
        }

        var name = Pick(Character.CandidateBodyAnimations);
        if (animation.IsBodyAnimationPlayed(name))
        {
            return 0f;
        }

        animation.PlayBodyAnimation(name);
        return animation.GetBodyAnimationDuration(name);
    }
}
