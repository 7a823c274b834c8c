namespace Brindlecourt.Engine;

/// <summary>The states of an animator, and which of them its triggers and flags begin. All copies share it.</summary>
public sealed class AnimationSet
{
    internal static readonly AnimationSet Empty = new([], []);

    private readonly Dictionary<int, AnimationState> _states = [];
    private readonly Dictionary<(int Parameter, bool IsOn), AnimationRule> _rules = [];
    private readonly List<string> _layers = [""];

    /// <summary>Of states and rules that share their name, the last one counts.</summary>
    internal AnimationSet(IEnumerable<AnimationState> states, IEnumerable<AnimationRule> rules)
    {
        foreach (var state in states)
        {
            _states[state.Key] = state;
            if (!_layers.Contains(state.Layer))
            {
                _layers.Add(state.Layer);
            }
        }

        foreach (var rule in rules)
        {
            _rules[(Animator.Key(rule.Parameter), rule.IsOn)] = rule;
        }
    }

    internal IEnumerable<AnimationState> States => _states.Values;

    internal IEnumerable<AnimationRule> Rules => _rules.Values;

    internal IEnumerable<string> Names => _states.Values.Select(state => state.Name);

    internal int LayerCount => _layers.Count;

    internal int LayerOf(AnimationState state) => _layers.IndexOf(state.Layer);

    internal AnimationState? Find(int key) => _states.GetValueOrDefault(key);

    internal int? FindRule(int parameter, bool isOn) =>
        _rules.TryGetValue((parameter, isOn), out var rule) ? Animator.Key(rule.State) : null;
}
