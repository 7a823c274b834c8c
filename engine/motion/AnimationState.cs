namespace Brindlecourt.Engine;

/// <summary>What happens to an object and those below it for a while.</summary>
/// <param name="Layer">States of different layers play side by side; "" is the first one.</param>
/// <param name="Seconds">0 for what only sets values.</param>
/// <param name="Next">The state that follows by itself, if any.</param>
/// <param name="Calls">In the order of their times.</param>
internal sealed record AnimationState(
    string Name, string Layer, float Seconds, bool Loops, string? Next, AnimationTrack[] Tracks, AnimationCall[] Calls)
{
    public int Key { get; } = Animator.Key(Name);
}

/// <summary>A trigger or a flag that begins a state.</summary>
internal sealed record AnimationRule(string Parameter, bool IsOn, string State);
