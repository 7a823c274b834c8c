namespace Brindlecourt;

/// <summary>The part of a fence that is animated.</summary>
public sealed class PuzzleConditionReleaseAreaCage : Behaviour
{
    public Action? HideMaskAction { get; set; }

    /// <summary>Its "Vanish" animation calls this. Without it the fence never opens.</summary>
    public void HideMask() => HideMaskAction?.Invoke();
}
