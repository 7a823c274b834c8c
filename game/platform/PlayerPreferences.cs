/*
 * Keeps preferences in one JSON file that is read anew on each call, so no values are cached here.
 * Get only reads; Set and DeleteKey go through Change, which reads, alters and rewrites the whole
 * file. Guard turns disk errors and values of the wrong type into a logged warning.
 */
namespace Brindlecourt;

/// <summary>The few values that belong to this machine, and not to the player's progress.</summary>
public static class PlayerPreferences
{
    private static string FilePath => Path.Combine(PlatformUtility.GetWritablePath(), "Preferences.json");

    public static T Get<T>(string key, T defaultValue)
    {
        // Stays the answer when the read fails or the key holds another type, since the exception
        // skips the assignment.
        var value = defaultValue;
        Guard(() => value = Read().Get(key, defaultValue));
        return value;
    }

    public static void Set<T>(string key, T value) => Change(preferences => preferences.Set(key, value));

    public static void DeleteKey(string key) => Change(preferences => preferences.Remove(key));

    private static void Change(Action<SaveEntries> change) => Guard(() =>
    {
        var preferences = Read();
        change(preferences);
        FileUtility.ReplaceFile(FilePath, preferences.ToBytes());
    });

    private static SaveEntries Read()
    {
        try
        {
            return Disk.Current.Exists(FilePath) ? SaveEntries.Parse(Disk.Current.Read(FilePath)) : new SaveEntries();
        }
        catch (InvalidDataException)
        {
            // Damaged content counts as empty, so the next Set or DeleteKey writes over it.
            return new SaveEntries();
        }
    }

    /// <summary>The game can do without a preference, but not without its next frame.</summary>
    private static void Guard(Action step)
    {
        try
        {
            step();
        }
        catch (Exception exception) when (exception is InvalidDataException || FileUtility.IsDiskError(exception))
        {
            Log.Warning($"The preferences failed: {exception.Message}");
        }
    }
}
