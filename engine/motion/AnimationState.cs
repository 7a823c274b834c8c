namespace Brindlecourt.Engine;

/// <summary>What happens to an object and those below it for a while.</summary>
/// <param name="layer">States of different layers play side by side; "" is the first one.</param>
/// <param name="seconds">0 for what only sets values.</param>
/// <param name="next">The state that follows by itself, if any.</param>
/// <param name="calls">In the order of their times.</param>
internal sealed class AnimationState(
    string name, string layer, float seconds, bool loops, string? next, AnimationTrack[] tracks, AnimationCall[] calls)
{
    public int Key { get; } = Animator.Key(name);

    public string Name => name;

    public string Layer => layer;

    public float Seconds => seconds;

    public bool Loops => loops;

    public string? Next => next;

    public AnimationTrack[] Tracks => tracks;

    public AnimationCall[] Calls => calls;
}

/// <summary>A trigger or a flag that begins a state.</summary>
internal sealed record AnimationRule(string Parameter, bool IsOn, string State);
