namespace Brindlecourt.Engine;

/// <summary>The components that take part in one phase of the frame, in the order in which they were enabled.</summary>
internal sealed class UpdateList(Action<Behaviour> hook)
{
    private readonly List<Behaviour?> _components = [];

    public void Add(Behaviour component) => _components.Add(component);

    public void Remove(Behaviour component)
    {
        if (_components.IndexOf(component) is >= 0 and var index)
        {
            _components[index] = null;
        }
    }

    public void Step()
    {
        // Those that join meanwhile begin with the next frame.
        var count = _components.Count;
        for (var i = 0; i < count; i++)
        {
            if (_components[i] is { IsAlive: true } component)
            {
                World.Guard(component, hook);
            }
        }

        _components.RemoveAll(static component => component is null);
    }
}
