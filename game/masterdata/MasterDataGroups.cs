namespace Brindlecourt;

/// <summary>The rows of a table by something that several share, each group in the order of the table.</summary>
public sealed class MasterDataGroups<TKey, TRow>(Func<TRow, TKey?> keyOf) where TKey : notnull
{
    private readonly Dictionary<TKey, List<TRow>> _groups = [];
    private IReadOnlyList<TRow>? _groupedRows;

    /// <returns>An empty list for a group without rows.</returns>
    public IReadOnlyList<TRow> Find(IReadOnlyList<TRow> rows, TKey? key)
    {
        if (_groupedRows != rows)
        {
            Group(rows);
        }

        if (key is null || !_groups.TryGetValue(key, out var group))
        {
            return [];
        }

        return group;
    }

    private void Group(IReadOnlyList<TRow> rows)
    {
        _groups.Clear();
        _groupedRows = rows;
        foreach (var row in rows)
        {
            // A row that names no group belongs to none.
            if (keyOf(row) is not { } key)
            {
                continue;
            }

            if (!_groups.TryGetValue(key, out var group))
            {
                _groups[key] = group = [];
            }

            group.Add(row);
        }
    }
}
