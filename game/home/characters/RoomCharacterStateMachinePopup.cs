using System.Collections;

namespace Brindlecourt;

/// <summary>Says one of its lines, never the same twice in a row, and is idle again when the bubble has gone.</summary>
public sealed class RoomCharacterStateMachinePopup(RoomCharacter roomCharacter) : RoomCharacterStateMachine(roomCharacter)
{
    private Routine? _routine;

    public override void OnStarted() => Speak();

    public override void OnFinished() => _routine?.Stop();

    public override void OnTapped() => Speak();

    public override void OnEnabled() => WaitForPopup();

    public override void OnCancelPopup() => Character.ChangeToIdleState();

    private void Speak()
    {
        var texts = Character.PositionMaster?.Texts ?? [];
        var candidates = texts.Where(text => texts.Count == 1 || text != Character.PreviousPopupText).ToList();
        if (candidates.Count > 0 && candidates.GetAtRandom() is { Length: > 0 } chosen)
        {
            Character.ShowPopup(chosen);
        }

        WaitForPopup();
    }

    private void WaitForPopup()
    {
        _routine?.Stop();
        _routine = Character.StartRoutine(IdleWhenSilent());
    }

    private IEnumerator IdleWhenSilent()
    {
        do
        {
            yield return null;
        }
        while (Character.IsShowingPopup);

        Character.ChangeToIdleState();
    }
}
