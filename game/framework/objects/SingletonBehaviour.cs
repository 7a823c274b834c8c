namespace Brindlecourt;

/// <summary>The only one of its kind, placed by a scene or a template. Set-up goes into <see cref="BehaviourWithInit.Init"/>.</summary>
public abstract class SingletonBehaviour<T> : BehaviourWithInit
    where T : SingletonBehaviour<T>
{
    private static T? _instance;

    /// <summary>Null while no loaded scene has one. Reading it sets the instance up, also from another creation hook.</summary>
    public static T Instance
    {
        get
        {
            if (_instance is not { IsAlive: true })
            {
                _instance = World.Find<T>();
                _instance?.InitIfNeeded();
            }

            // Most callers know that theirs exists; the others ask.
            return _instance!;
        }
    }

    protected override void OnCreate() => _ = Instance;
}
