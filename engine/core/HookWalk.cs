namespace Brindlecourt.Engine;

/// <summary>
/// Runs hooks of all components in a tree. They are noted before the first hook runs, which may move, add or take away parts of the
/// tree: nobody is left out.
/// </summary>
internal sealed class HookWalk
{
    // A hook may begin another walk, whose components stand behind those of the one it interrupts.
    private readonly List<Behaviour> _noted = [];

    /// <param name="hooks">Each runs for the whole tree before the next one does.</param>
    public void Run(SceneObject top, params ReadOnlySpan<Action<Behaviour>> hooks)
    {
        var start = _noted.Count;
        Note(top);
        var end = _noted.Count;
        foreach (var hook in hooks)
        {
            for (var i = start; i < end; i++)
            {
                hook(_noted[i]);
            }
        }

        _noted.RemoveRange(start, end - start);
    }

    private void Note(SceneObject top)
    {
        foreach (var component in top.Components)
        {
            _noted.Add(component);
        }

        foreach (var child in top.Children)
        {
            Note(child);
        }
    }
}
