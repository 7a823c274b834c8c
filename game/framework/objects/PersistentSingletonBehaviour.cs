namespace Brindlecourt;

/// <summary>The only one of its kind, which makes itself when it is first asked for and outlives all scenes.</summary>
public abstract class PersistentSingletonBehaviour<T> : BehaviourWithInit
    where T : PersistentSingletonBehaviour<T>, new()
{
    private static T? _instance;

    public static T Instance
    {
        get
        {
            if (_instance is not { IsAlive: true })
            {
                _instance = SceneObjectUtility.CreateComponentObject<T>(typeof(T).Name).Get<T>()!;
                _instance.InitIfNeeded();
            }

            return _instance;
        }
    }
}
