using System.Collections;

namespace Brindlecourt;

/// <summary>
/// What lies in which cell. It is walked column by column in the order in which cells came in, and that order decides
/// which of several matches is found first: neither a sorted map nor a flat one can take its place.
/// </summary>
public sealed class PuzzlePositionDictionary<T> : IEnumerable<T> where T : class
{
    private readonly Dictionary<int, Dictionary<int, T>> _dict = [];

    public T? this[Vector2Int position]
    {
        get => _dict.TryGetValue(position.X, out var column) ? column.GetValueOrDefault(position.Y) : null;
        set
        {
            if (!_dict.TryGetValue(position.X, out var column))
            {
                _dict[position.X] = column = [];
            }

            column[position.Y] = value!;
        }
    }

    /// <summary>An emptied column stays, so that it keeps its place in the order.</summary>
    public void Remove(Vector2Int position) => _dict.GetValueOrDefault(position.X)?.Remove(position.Y);

    public void Clear() => _dict.Clear();

    /// <summary>Exchanges the contents of two cells, each of which keeps its place in the order.</summary>
    public void Replace(Vector2Int positionA, Vector2Int positionB)
    {
        var a = this[positionA];
        var b = this[positionB];

        // A new entry takes the place that was freed last: hence A is removed first and filled last.
        Remove(positionA);
        Remove(positionB);
        if (a != null)
        {
            this[positionB] = a;
        }

        if (b != null)
        {
            this[positionA] = b;
        }
    }

    public Enumerator GetEnumerator() => new(_dict);

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>A plain value, because the board is walked in every frame.</summary>
    public struct Enumerator : IEnumerator<T>
    {
        private Dictionary<int, Dictionary<int, T>>.ValueCollection.Enumerator _columns;
        private Dictionary<int, T>.ValueCollection.Enumerator _rows;
        private bool _isInColumn;

        internal Enumerator(Dictionary<int, Dictionary<int, T>> dict) => _columns = dict.Values.GetEnumerator();

        public readonly T Current => _rows.Current;

        readonly object IEnumerator.Current => Current;

        public bool MoveNext()
        {
            while (!_isInColumn || !_rows.MoveNext())
            {
                if (!_columns.MoveNext())
                {
                    return false;
                }

                _rows = _columns.Current.Values.GetEnumerator();
                _isInColumn = true;
            }

            return true;
        }

        public readonly void Reset() => throw new NotSupportedException();

        public readonly void Dispose()
        {
        }
    }
}
