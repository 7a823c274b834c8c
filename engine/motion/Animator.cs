using System.Collections.Concurrent;

namespace Brindlecourt.Engine;

/// <summary>
/// Plays the named states that a template gives it. While it is on, the playing state writes whatever it has keys for; switched
/// off, code owns those values.
/// </summary>
public sealed class Animator : Behaviour
{
    private static readonly ConcurrentDictionary<int, string> Names = new();

    [FromTemplate] private AnimationSet _states = AnimationSet.Empty;
    [FromTemplate] private string? _start;

    private readonly HashSet<int> _flags = [];
    private AnimationLayer[] _layers = [];

    /// <summary>The key of the state that plays on the first layer; 0 when there is none.</summary>
    public int CurrentState => _layers is [{ State: { } state }, ..] ? state.Key : 0;

    /// <summary>How much of that state has played: 1 at its end, and more for each further pass of a loop.</summary>
    public float NormalizedTime => _layers is [{ State: not null } layer, ..] ? layer.NormalizedTime : 1f;

    /// <summary>Whether that state has been asked for but not been shown yet.</summary>
    public bool IsChanging => _layers is [{ IsChanging: true }, ..];

    internal AnimationSet States => _states;

    /// <summary>The number by which states, triggers and flags are known. It is the same on every machine.</summary>
    public static int Key(string name)
    {
        var hash = 2166136261u;
        foreach (var letter in name)
        {
            hash = (hash ^ letter) * 16777619u;
        }

        Names.TryAdd((int)hash, name);
        return (int)hash;
    }

    /// <summary>How long a state lasts; null when there is none of this name.</summary>
    public float? SecondsOf(string state) => _states.Find(Key(state))?.Seconds;

    public bool HasState(string state) => _states.Find(Key(state)) is not null;

    public void Play(string state) => Play(Key(state));

    /// <summary>Plays a state from its start, also when it is playing already.</summary>
    public void Play(int state) => Play(state, restarts: true);

    /// <summary>Plays a state, or lets it go on when it is playing already.</summary>
    public void Continue(int state) => Play(state, restarts: false);

    /// <summary>Plays the state that the template names for this trigger, or the one of the same name.</summary>
    public void SetTrigger(int trigger) => Play(_states.FindRule(trigger, true) ?? trigger);

    /// <summary>Switches a flag. When it changes, the state begins that the template names for it.</summary>
    public void SetFlag(int flag, bool isOn)
    {
        if (Object.IsActive && (isOn ? _flags.Add(flag) : _flags.Remove(flag)) && _states.FindRule(flag, isOn) is { } state)
        {
            Play(state);
        }
    }

    protected internal override void OnEnabled()
    {
        // Somebody may have chosen a state already, in a creation hook or before the animator was switched off.
        if (_start is not null && CurrentState == 0)
        {
            Play(_start);
        }
    }

    protected internal override void OnDisabled()
    {
        if (!Object.IsActive)
        {
            _flags.Clear();
            foreach (var layer in _layers)
            {
                layer.Clear();
            }
        }
    }

    protected internal override void OnAnimate()
    {
        foreach (var layer in _layers)
        {
            layer.Advance();
        }
    }

    internal void SetStates(AnimationSet states, string? start) => (_states, _start) = (states, start ?? _start);

    private void Play(int key, bool restarts)
    {
        if (!Object.IsActive)
        {
            return;
        }

        if (_states.Find(key) is not { } state)
        {
            var name = Names.GetValueOrDefault(key, "?");
            Log.Error($"{this} has no state '{name}'. {Nearest.Advise(name, _states.Names)}");
            return;
        }

        if (_layers.Length == 0)
        {
            _layers = [.. Enumerable.Range(0, _states.LayerCount).Select(_ => new AnimationLayer(this))];
        }

        var layer = _layers[_states.LayerOf(state)];
        if (restarts || layer.State != state)
        {
            layer.Begin(state);
        }
    }
}
