namespace Brindlecourt;

/// <summary>What a figure in a room is busy with.</summary>
public abstract class RoomCharacterStateMachine(RoomCharacter roomCharacter)
{
    protected RoomCharacter Character { get; } = roomCharacter;

    public virtual void OnStarted()
    {
    }

    public virtual void OnFinished()
    {
    }

    public virtual void OnTapped()
    {
    }

    public virtual void OnEnabled()
    {
    }

    public virtual void OnDisabled()
    {
    }

    public virtual void OnCancelPopup()
    {
    }
}
