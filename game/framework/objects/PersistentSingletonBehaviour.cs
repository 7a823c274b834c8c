namespace Brindlecourt;

/// <summary>The only one of its kind, which makes itself when it is first asked for and outlives all scenes.</summary>
public abstract class PersistentSingletonBehaviour<T> : BehaviourWithInit
    where T : PersistentSingletonBehaviour<T>, new()
{
    public static T Instance
    {
        get
        {
            if (ThisRun.Instance is not { IsAlive: true })
            {
                ThisRun.Instance = SceneObjectUtility.CreateComponentObject<T>(typeof(T).Name).Get<T>()!;
                ThisRun.Instance.InitIfNeeded();
            }

            return ThisRun.Instance;
        }
    }

    private static RunValues ThisRun => RunState.Of<RunValues>();

    private sealed class RunValues
    {
        public T? Instance { get; set; }
    }
}
