namespace Brindlecourt;

/// <summary>
/// Saved values of one kind, one for each story, room or the like. Making a saved value writes its key, so asking must not make
/// one: the save file would fill with things that the player has never met.
/// </summary>
public sealed class UserDataFamily<TName, TData>(Func<TName, string> getSaveKey, Func<TName, TData> create)
    where TName : notnull
    where TData : class
{
    private readonly Dictionary<TName, TData> _members = [];

    /// <summary>Nothing when it was never saved.</summary>
    public TData? GetOrLoad(TName name) =>
        _members.GetValueOrDefault(name) ?? (SaveFileCache.KeyExists(getSaveKey(name)) ? GetOrCreate(name) : null);

    public TData GetOrCreate(TName name) => _members.TryGetValue(name, out var data) ? data : _members[name] = create(name);
}
