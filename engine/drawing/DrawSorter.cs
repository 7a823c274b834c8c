using System.Runtime.InteropServices;

namespace Brindlecourt.Engine;

/// <summary>Puts entries into drawing order: by their place, and as they came among equals.</summary>
internal sealed class DrawSorter
{
    private const int IndexBits = 24;

    private readonly List<DrawEntry> _entries = [];
    private readonly List<ulong> _keys = [];

    public int Count => _entries.Count;

    public ref readonly DrawEntry this[int index] =>
        ref CollectionsMarshal.AsSpan(_entries)[(int)(_keys[index] & ((1 << IndexBits) - 1))];

    public void Clear()
    {
        _entries.Clear();
        _keys.Clear();
    }

    public void Add(SortingPlace place, in DrawEntry entry)
    {
        var order = (uint)(place.Order ^ int.MinValue);
        _keys.Add(((ulong)place.Layer << (32 + IndexBits)) | ((ulong)order << IndexBits) | (uint)_entries.Count);
        _entries.Add(entry);
    }

    public void Sort() => CollectionsMarshal.AsSpan(_keys).Sort();
}
