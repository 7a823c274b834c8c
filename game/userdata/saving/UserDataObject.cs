using R3;

namespace Brindlecourt;

/// <summary>One saved value of the player: a bool, an int, a float or a string. Every real change is written at once.</summary>
public class UserDataObject<T> : ReactivePropertyObject<T>
    where T : notnull
{
    public UserDataObject(string saveKey, T defaultValue)
    {
        InitializeReactivePropertyObject(Load(saveKey, defaultValue));

        // The first value that a subscriber gets is the current one. Only a new key needs it in the file.
        var changes = KeyExists(saveKey) ? Observable.Skip(1) : Observable;
        changes.Subscribe(value => SaveFileCache.Save(saveKey, value));
    }

    public virtual T Value => _value;

    public static bool KeyExists(string saveKey) => SaveFileCache.KeyExists(saveKey);

    public static void RemoveKey(string saveKey) => SaveFileCache.DeleteKey(saveKey);

    public void Update(T newValue) => _value = newValue;

    /// <summary>What cannot be read as this type stays in the file until the value changes.</summary>
    private static T Load(string saveKey, T defaultValue)
    {
        try
        {
            return SaveFileCache.Cache.Get(saveKey, defaultValue);
        }
        catch (InvalidDataException exception)
        {
            CloudServicesManager.SendLog("Load Fail", "info", $"{saveKey}: {exception}");
            return defaultValue;
        }
    }
}
