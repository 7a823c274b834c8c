using System.Collections;

namespace Brindlecourt.Engine;

/// <summary>The base of every component. A component lives on a <see cref="SceneObject"/> and gets its hooks from the loop.</summary>
public abstract class Behaviour
{
    private bool _isEnabled = true;
    private bool _isRunning;
    private bool _isStarted;
    private bool _hasRoutines;

    /// <summary>The object that carries this component.</summary>
    public SceneObject Object { get; private set; } = null!;

    /// <summary>False from the moment in which its object is destroyed.</summary>
    public bool IsAlive { get; private set; } = true;

    /// <summary>A disabled component gets no updates, but its calls and events still work.</summary>
    public bool IsEnabled
    {
        get => _isEnabled;
        set
        {
            _isEnabled = value;
            if (value)
            {
                RunIfPossible();
            }
            else
            {
                Rest();
            }
        }
    }

    /// <summary>Enabled, on an active object, past its creation and before its end.</summary>
    public bool IsRunning => _isRunning && IsAlive;

    internal bool IsCreated { get; private set; }

    public T? Get<T>()
        where T : class => Object.Get<T>();

    /// <summary>Runs <paramref name="steps"/> up to their first wait and goes on with them in the coming frames.</summary>
    /// <param name="onFailed">Hears of an exception, which ends the routine and is logged in any case.</param>
    public Routine StartRoutine(IEnumerator steps, Action<Exception>? onFailed = null)
    {
        var routine = new Routine(this, steps, onFailed);
        if (IsAlive && Object.IsActive)
        {
            _hasRoutines = true;
            World.Current.Routines.Start(routine);
        }
        else
        {
            routine.Stop();
        }

        return routine;
    }

    public void StopAllRoutines()
    {
        if (_hasRoutines)
        {
            _hasRoutines = false;
            World.Current.Routines.StopAll(this);
        }
    }

    public override string ToString() => Object is null ? GetType().Name : $"{GetType().Name} on {Object.Path}";

    /// <summary>Once, inside the call that makes the object, or at its first activation.</summary>
    protected internal virtual void OnCreate()
    {
    }

    /// <summary>Once, before the first update and after every creation hook of the same scene.</summary>
    protected internal virtual void OnStart()
    {
    }

    protected internal virtual void OnEnabled()
    {
    }

    protected internal virtual void OnDisabled()
    {
    }

    protected internal virtual void OnUpdate()
    {
    }

    /// <summary>After all updates, streams and tweens: the time for what plays by itself.</summary>
    protected internal virtual void OnAnimate()
    {
    }

    /// <summary>The last hook before drawing, when everything has its place of this frame.</summary>
    protected internal virtual void OnLayout()
    {
    }

    protected internal virtual void OnDestroyed()
    {
    }

    /// <summary>The window was minimised or is about to close (true), or has come back (false).</summary>
    protected internal virtual void OnBackground(bool isInBackground)
    {
    }

    protected internal virtual void OnQuit()
    {
    }

    internal void Attach(SceneObject owner) => Object = owner;

    internal void Create()
    {
        if (!IsCreated && IsAlive && Object.IsActive)
        {
            IsCreated = true;
            World.Guard(this, static component => component.OnCreate());
        }
    }

    internal void RunIfPossible()
    {
        if (_isRunning || !IsCreated || !IsAlive || !_isEnabled || !Object.IsActive)
        {
            return;
        }

        _isRunning = true;
        World.Current.Join(this);
        World.Guard(this, static component => component.OnEnabled());
    }

    internal void Rest()
    {
        if (_isRunning)
        {
            _isRunning = false;
            World.Current.Leave(this);
            World.Guard(this, static component => component.OnDisabled());
        }
    }

    /// <summary>An inactive object has no routines either, unlike one whose component is only switched off.</summary>
    internal void RestIfInactive()
    {
        if (!Object.IsActive)
        {
            StopAllRoutines();
            Rest();
        }
    }

    /// <summary>Once, before the first frame in which the component runs.</summary>
    internal void StartIfNeeded()
    {
        if (IsRunning && !_isStarted)
        {
            _isStarted = true;
            World.Guard(this, static component => component.OnStart());
        }
    }

    internal void MarkDestroyed() => IsAlive = false;

    /// <summary>The hooks of the end. Only a component that was created has something to take back.</summary>
    internal void End()
    {
        Rest();
        StopAllRoutines();
        if (IsCreated)
        {
            IsCreated = false;
            World.Guard(this, static component => component.OnDestroyed());
        }
    }
}
