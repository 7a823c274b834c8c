/*
 * Reads the saved text into a HashSet once, then changes the set and writes all of it back after
 * each Add or Remove.
 */
namespace Brindlecourt;

/// <summary>A set of keys, saved as one text with commas between them.</summary>
public sealed class KeySetDataObject : UserDataObject<string>
{
    private readonly HashSet<string> _keys;

    public KeySetDataObject(string saveKey)
        : base(saveKey, "") =>
        _keys = [.. Value.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)];

    public IReadOnlyCollection<string> Keys => _keys;

    public bool Contains(string key) => _keys.Contains(key);

    /// <summary>
    /// A key must hold no comma: "a,b" would be read back as two keys.
    /// </summary>
    public void Add(string key)
    {
        _keys.Add(key);
        Save();
    }

    public void Remove(IEnumerable<string> keys)
    {
        _keys.ExceptWith(keys);
        Save();
    }

    private void Save() => Update(string.Join(',', _keys));
}
