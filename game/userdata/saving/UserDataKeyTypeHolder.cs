using System.Reflection;

namespace Brindlecourt;

/// <summary>Knows the type of the value under a save key, also for the members of the families.</summary>
public sealed class UserDataKeyTypeHolder : SingletonBehaviour<UserDataKeyTypeHolder>
{
    // The longest key first, so that a member of "MyRoomObj" does not pass for one of "MyRoom".
    private readonly List<KeyValuePair<string, Type>> _keyTypeDict = [];

    /// <summary>Nothing for a key that neither is nor contains one of ours.</summary>
    public Type? GetSaveValueType(string key)
    {
        if (_keyTypeDict.Count == 0)
        {
            Setup();
        }

        // A key may be a known one with an id attached. The longest known keys come first, so the closest one wins.
        return _keyTypeDict.Find(known => key.Contains(known.Key, StringComparison.Ordinal)).Value;
    }

    private void Setup() => _keyTypeDict.AddRange(
        from field in typeof(UserDataKey).GetFields()
        let key = (string)field.GetRawConstantValue()!
        orderby key.Length descending
        let value = field.GetCustomAttribute<SaveValueTypeAttribute>()
            ?? throw new InvalidOperationException($"UserDataKey.{field.Name} needs a SaveValueType: what is stored under it?")
        select KeyValuePair.Create(key, value.Type));
}
