namespace Brindlecourt;

public static class SceneObjectUtility
{
    private static readonly Dictionary<Type, SceneObject> _createdPersistentComponents = [];

    /// <summary>The one kept object that carries this component. The first call makes and names it.</summary>
    public static SceneObject CreateComponentObject<T>(string objectName)
        where T : Behaviour, new()
    {
        if (_createdPersistentComponents.TryGetValue(typeof(T), out var created) && created.IsAlive)
        {
            return created;
        }

        created = new SceneObject(objectName);
        created.AddComponent<T>();
        created.Keep();
        _createdPersistentComponents[typeof(T)] = created;
        return created;
    }
}
