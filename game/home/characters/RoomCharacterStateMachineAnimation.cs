namespace Brindlecourt;

/// <summary>Holds the pose and the face that a story has asked for.</summary>
public sealed class RoomCharacterStateMachineAnimation(RoomCharacter roomCharacter, string bodyAnimationName, string faceName)
    : RoomCharacterStateMachine(roomCharacter)
{
    public override void OnStarted()
    {
        Character.HidePopupIfNeeded();
        Character.CharacterAnimation.PlayBodyAnimation(bodyAnimationName);
        Character.CharacterAnimation.ChangeFace(faceName);
    }
}
