namespace Brindlecourt;

/// <summary>A cell that notices what happens to the piece in it.</summary>
public interface IReceiveActionTrigger
{
    void OnTriggerMatch();

    /// <summary>A bomb, an eraser or a sniper acts on the cell.</summary>
    void OnTriggerGimmick();
}
