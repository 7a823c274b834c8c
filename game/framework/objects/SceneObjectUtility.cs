namespace Brindlecourt;

public static class SceneObjectUtility
{
    private static RunValues ThisRun => RunState.Of<RunValues>();

    /// <summary>The one kept object that carries this component. The first call makes and names it.</summary>
    public static SceneObject CreateComponentObject<T>(string objectName)
        where T : Behaviour, new()
    {
        if (ThisRun.CreatedPersistentComponents.TryGetValue(typeof(T), out var created) && created.IsAlive)
        {
            return created;
        }

        created = new SceneObject(objectName);
        created.AddComponent<T>();
        created.Keep();
        ThisRun.CreatedPersistentComponents[typeof(T)] = created;
        return created;
    }

    private sealed class RunValues
    {
        public Dictionary<Type, SceneObject> CreatedPersistentComponents { get; } = [];
    }
}
