namespace Brindlecourt;

/// <summary>The only one of its kind, placed by a scene or a template. Set-up goes into <see cref="BehaviourWithInit.Init"/>.</summary>
public abstract class SingletonBehaviour<T> : BehaviourWithInit
    where T : SingletonBehaviour<T>
{
    /// <summary>Null while no loaded scene has one. Reading it sets the instance up, also from another creation hook.</summary>
    public static T Instance
    {
        get
        {
            if (ThisRun.Instance is not { IsAlive: true })
            {
                ThisRun.Instance = World.Find<T>();
                ThisRun.Instance?.InitIfNeeded();
            }

            // Most callers know that theirs exists; the others ask.
            return ThisRun.Instance!;
        }
    }

    private static RunValues ThisRun => RunState.Of<RunValues>();

    protected override void OnCreate() => _ = Instance;

    private sealed class RunValues
    {
        public T? Instance { get; set; }
    }
}
