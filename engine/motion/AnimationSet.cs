namespace Brindlecourt.Engine;

/// <summary>The states of an animator, and which of them its triggers and flags begin. All copies share it.</summary>
public sealed class AnimationSet
{
    internal static readonly AnimationSet Empty = new([], []);

    private readonly Dictionary<int, AnimationState> _states = [];
    private readonly Dictionary<(int Parameter, bool IsOn), int> _rules = [];

    /// <param name="states">A later one takes the place of an earlier one of the same name.</param>
    internal AnimationSet(IEnumerable<AnimationState> states, IEnumerable<AnimationRule> rules)
    {
        foreach (var state in states)
        {
            _states[state.Key] = state;
        }

        foreach (var rule in rules)
        {
            _rules[(Animator.Key(rule.Parameter), rule.IsOn)] = Animator.Key(rule.State);
        }
    }

    internal IEnumerable<AnimationState> States => _states.Values;

    internal IEnumerable<string> Names => _states.Values.Select(state => state.Name);

    internal int Layers => _states.Values.Max(state => state.Layer) + 1;

    internal AnimationState? Find(int key) => _states.GetValueOrDefault(key);

    internal int? FindRule(int parameter, bool isOn) => _rules.TryGetValue((parameter, isOn), out var state) ? state : null;
}
