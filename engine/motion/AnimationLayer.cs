namespace Brindlecourt.Engine;

/// <summary>The play head of an animator. States of different layers play side by side.</summary>
internal sealed class AnimationLayer(Animator animator)
{
    private readonly Dictionary<AnimationState, object?[]> _targets = [];
    private double _time;
    private long _begunInFrame;
    private int _nextCall;

    public AnimationState? State { get; private set; }

    public bool IsChanging { get; private set; }

    public float NormalizedTime => State!.Seconds > 0f ? (float)(_time / State.Seconds) : IsChanging ? 0f : 1f;

    public void Begin(AnimationState state)
    {
        State = state;
        IsChanging = true;
        _time = 0;
        _begunInFrame = Time.Frame;
        _nextCall = 0;
    }

    public void Clear() => (State, IsChanging) = (null, false);

    public void Advance()
    {
        if (State is not { } state)
        {
            return;
        }

        IsChanging = false;
        var time = _time + (_begunInFrame == Time.Frame ? 0f : Time.Delta);
        var loops = state.Loops && state.Seconds > 0f;
        for (var end = NextEnd(state); loops && time >= end; end += state.Seconds)
        {
            _time = end;
            if (!Call(state, state.Seconds))
            {
                return;
            }

            _nextCall = 0;
        }

        _time = loops ? time : Math.Min(time, state.Seconds);
        var phase = loops ? (float)(_time % state.Seconds) : (float)_time;
        Write(state, phase);
        if (Call(state, phase) && !loops && time >= state.Seconds && state.Next is { } next)
        {
            animator.Play(next);
        }
    }

    private double NextEnd(AnimationState state) => (Math.Floor(_time / state.Seconds) + 1) * state.Seconds;

    private void Write(AnimationState state, float time)
    {
        if (!_targets.TryGetValue(state, out var targets))
        {
            targets = [.. state.Tracks.Select(track => track.FindTarget(animator.Object))];
            _targets[state] = targets;
        }

        for (var i = 0; i < targets.Length; i++)
        {
            if (targets[i] is { } target)
            {
                state.Tracks[i].Write(target, time);
            }
        }
    }

    /// <summary>Makes the calls that are due. False when one of them has begun another state or ended the animation.</summary>
    private bool Call(AnimationState state, float time)
    {
        while (_nextCall < state.Calls.Length && state.Calls[_nextCall].Time <= time)
        {
            state.Calls[_nextCall++].Run(animator);
            if (State != state || IsChanging || !animator.IsRunning)
            {
                return false;
            }
        }

        return true;
    }
}
