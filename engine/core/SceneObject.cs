namespace Brindlecourt.Engine;

/// <summary>
/// A thing in the world: a name, a place, children in order, and the components that make it do something. The world's y
/// points up, and 100 pixels of the design are one unit.
/// </summary>
public sealed partial class SceneObject
{
    private readonly List<SceneObject> _children = [];
    private readonly List<Behaviour> _components = [];
    private bool _isBeingBuilt;
    private DrawParts _drawParts;

    public SceneObject(string name, SceneObject? parent = null)
        : this(name, isBeingBuilt: false)
    {
        Adopt(parent);
        IsActive = parent?.IsActive ?? true;
    }

    private SceneObject(string name, bool isBeingBuilt)
    {
        Name = name;
        _isBeingBuilt = isBeingBuilt;
    }

    public string Name { get; set; }

    public SceneObject? Parent { get; private set; }

    public ReadOnlyItems<SceneObject> Children => new(_children);

    public ReadOnlyItems<Behaviour> Components => new(_components);

    /// <summary>False from the moment in which the object is destroyed, though its hooks run at the end of the frame.</summary>
    public bool IsAlive { get; private set; } = true;

    /// <summary>The object's own flag; see <see cref="IsActive"/> for what counts.</summary>
    public bool IsActiveItself { get; private set; } = true;

    /// <summary>Active itself, as are all its ancestors.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Survives scene changes, with everything below it. Only for objects without a parent.</summary>
    public bool IsKept { get; private set; }

    /// <summary>The names from the root down, for messages.</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>The place among the parent's children; the last one is drawn on top.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
        }
    }

    internal ref readonly DrawParts DrawParts => ref _drawParts;

    private List<SceneObject> Siblings => Parent?._children ?? World.Current.RootList;

    public void Keep()
    {
        if (Parent is not null)
        {
            throw new InvalidOperationException($"{Path} has a parent; only a root can be kept.");
        }

        IsKept = true;
    }

    public void SetActive(bool isActive)
    {
        if (IsActiveItself == isActive)
        {
            return;
        }

        IsActiveItself = isActive;
        if (!_isBeingBuilt && (Parent?.IsActive ?? true))
        {
            SetActiveInTree(isActive);
        }
    }

    /// <param name="keepsPlace">Whether the object stays where it is in the world, or keeps its local values.</param>
    public void SetParent(SceneObject? parent, bool keepsPlace = true)
    {
        if (ReferenceEquals(parent, Parent) || !IsAlive)
        {
            return;
        }

        for (var ancestor = parent; ancestor is not null; ancestor = ancestor.Parent)
        {
            if (ReferenceEquals(ancestor, this))
            {
                throw new InvalidOperationException($"{Path} cannot hang below itself.");
            }
        }

        var (position, angle, scale) = (Position, Angle, Scale);
        Siblings.Remove(this);
        Adopt(parent);
        if (keepsPlace)
        {
            Position = position;
            Angle = angle;
            Scale = scale;
            Area?.Hold();
        }
        else
        {
            Area?.FollowParent();
        }

        if (IsActiveItself && IsActive != (parent?.IsActive ?? true))
        {
            SetActiveInTree(!IsActive);
        }
    }

    public T AddComponent<T>()
        where T : Behaviour, new() => (T)AddComponent(new T());

    /// <summary>
    /// A copy of the object as it is now, with all below it. References inside the tree point to the copies. It keeps its
    /// local values below <paramref name="parent"/>.
    /// </summary>
    public SceneObject Copy(SceneObject? parent = null)
    {
        var copy = new TreeCopier().Copy(this);
        copy.FinishBuilding(parent);
        return copy;
    }

    /// <summary>From now on the object and all below it read as gone; their last hooks run at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsAlive)
        {
            MarkDestroyed();
            World.Current.DestroyLater(this);
        }
    }

    public override string ToString() => Path;

    /// <summary>Starts a tree whose hooks wait until <see cref="FinishBuilding"/>, so that all of it can be found by then.</summary>
    internal static SceneObject StartBuilding(string name) => new(name, isBeingBuilt: true);

    /// <summary>Puts a tree that was being built into the world and wakes it.</summary>
    internal void FinishBuilding(SceneObject? parent)
    {
        _isBeingBuilt = false;
        Adopt(parent);
        Area?.FollowParent();
        if (IsActiveItself && (parent?.IsActive ?? true))
        {
            SetActiveInTree(true);
        }
    }

    internal Behaviour AddComponent(Behaviour component)
    {
        component.Attach(this);
        _drawParts.Add(component);
        _components.Add(component);
        if (component is Area area)
        {
            Area = area;
            area.Hold();
        }

        component.Create();
        component.RunIfPossible();
        return component;
    }

    /// <summary>Runs the last hooks of the whole tree and takes it out of the world.</summary>
    internal void End()
    {
        MarkDestroyed();
        MarkActive(false);
        World.Current.HookWalk.Run(this, static component => component.End());
        Siblings.Remove(this);
    }

    private void Adopt(SceneObject? parent)
    {
        Parent = parent;
        IsKept &= parent is null;
        Siblings.Add(this);
    }

    private void MarkDestroyed()
    {
        IsAlive = false;
        foreach (var component in _components)
        {
            component.MarkDestroyed();
        }

        foreach (var child in _children)
        {
            child.MarkDestroyed();
        }
    }

    /// <summary>Everything is in its new state before the first hook looks around.</summary>
    private void SetActiveInTree(bool isActive)
    {
        MarkActive(isActive);
        if (isActive)
        {
            World.Current.HookWalk.Run(this, static component => component.Create(), static component => component.RunIfPossible());
        }
        else
        {
            World.Current.HookWalk.Run(this, static component => component.RestIfInactive());
        }
    }

    private void MarkActive(bool isActive)
    {
        IsActive = isActive;
        foreach (var child in _children)
        {
            if (child.IsActiveItself)
            {
                child.MarkActive(isActive);
            }
        }
    }
}
