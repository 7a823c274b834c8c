namespace Brindlecourt;

/// <summary>
/// The one way to the player's data: each accessor is made when it is first asked for, and lives until the save file gets other
/// contents.
/// </summary>
public static partial class UserDataAccessorManager
{
    public static SettingDataAccessor SettingDataAccessor => GetOrLoad<SettingDataAccessor>();
    public static CurrencyDataAccessor CurrencyDataAccessor => GetOrLoad<CurrencyDataAccessor>();
    public static StaminaDataAccessor StaminaDataAccessor => GetOrLoad<StaminaDataAccessor>();
    public static ItemPossessionNumDataAccessor ItemPossessionNumDataAccessor => GetOrLoad<ItemPossessionNumDataAccessor>();
    public static ProfileDataAccessor ProfileDataAccessor => GetOrLoad<ProfileDataAccessor>();
    public static BackupDataAccessor BackupDataAccessor => GetOrLoad<BackupDataAccessor>();
    public static ABTestDataAccessor ABTestDataAccessor => GetOrLoad<ABTestDataAccessor>();

    private static RunValues ThisRun => RunState.Of<RunValues>();

    /// <summary>Drops all accessors. The next ones read what the copy in memory holds then.</summary>
    public static void ResetAccessors()
    {
        foreach (var accessor in ThisRun.Accessors.Values.OfType<IDisposable>())
        {
            accessor.Dispose();
        }

        ThisRun.Accessors.Clear();
    }

    private static T GetOrLoad<T>()
        where T : class, new()
    {
        if (ThisRun.Accessors.TryGetValue(typeof(T), out var accessor))
        {
            return (T)accessor;
        }

        var made = SaveFileCache.SaveTogether(static () => new T());
        ThisRun.Accessors.Add(typeof(T), made);
        return made;
    }

    private sealed class RunValues : IDisposable
    {
        public Dictionary<Type, object> Accessors { get; } = [];

        public Action? DataReplaced { get; set; }

        public void Dispose() => ResetAccessors();
    }
}
