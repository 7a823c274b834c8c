namespace Brindlecourt.Engine;

public sealed partial class SceneObject
{
    /// <summary>The first component of this type, base class or interface on this object.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (var component in _components)
        {
            if (component.IsAlive && component is T found)
            {
                return found;
            }
        }

        return null;
    }

    public T GetOrAdd<T>()
        where T : Behaviour, new() => Get<T>() ?? AddComponent<T>();

    /// <summary>The first one on this object or below it, depth first.</summary>
    public T? GetBelow<T>(bool includesInactive = false)
        where T : class
    {
        if (!IsAlive || (!includesInactive && !IsActive))
        {
            return null;
        }

        if (Get<T>() is { } own)
        {
            return own;
        }

        foreach (var child in _children)
        {
            if (child.GetBelow<T>(includesInactive) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>Adds all on this object and below it to <paramref name="found"/>, depth first.</summary>
    public void GetAllBelow<T>(List<T> found, bool includesInactive = false)
        where T : class
    {
        if (!IsAlive || (!includesInactive && !IsActive))
        {
            return;
        }

        foreach (var component in _components)
        {
            if (component.IsAlive && component is T match)
            {
                found.Add(match);
            }
        }

        foreach (var child in _children)
        {
            child.GetAllBelow(found, includesInactive);
        }
    }

    /// <summary>The nearest one on this object or above it.</summary>
    public T? GetAbove<T>()
        where T : class
    {
        for (var current = this; current is not null; current = current.Parent)
        {
            if (current.Get<T>() is { } found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>The object at a path of names below this one ("Panel/OkButton"), also an inactive one.</summary>
    public SceneObject? Find(string path)
    {
        var current = this;
        foreach (var name in path.Split('/'))
        {
            current = current._children.Find(child => child.IsAlive && child.Name == name);
            if (current is null)
            {
                return null;
            }
        }

        return current;
    }
}
