namespace Brindlecourt;

/// <summary>Enter presses its button while a finger could. No button has it that spends coins or buys.</summary>
public sealed class EnterKey : Behaviour
{
    protected override void OnUpdate()
    {
        if (Keys.IsEnterPressed && Pointer.ObjectAt(Camera.WorldToScreen(null, Object.Position))?.GetAbove<EnterKey>() == this)
        {
            Keys.Take(Key.Enter);
            Get<Button>()!.Press();
        }
    }
}
