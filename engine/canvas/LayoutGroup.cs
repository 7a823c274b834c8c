using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>
/// Puts the active objects below its own in rows, each row as high and each column as wide as its largest part. It acts only when
/// one of them came, went or changed its size.
/// </summary>
public abstract class LayoutGroup : Behaviour, ISizedByContent
{
    [FromTemplate] private Vector2 _gap;
    [FromTemplate] private Vector2 _padding;
    [FromTemplate] private Vector2 _align = new(0.5f);

    private readonly List<Area> _parts = [];
    private readonly List<float> _widths = [];
    private readonly List<float> _heights = [];
    private int _placedState;

    /// <summary>Between neighbours, to the side and downwards.</summary>
    public Vector2 Gap
    {
        get => _gap;
        set => _gap = value;
    }

    /// <summary>Kept free at both sides, and above and below.</summary>
    public Vector2 Padding
    {
        get => _padding;
        set => _padding = value;
    }

    /// <summary>Where parts stand in the room they have: (0, 1) is the upper left.</summary>
    public Vector2 Align
    {
        get => _align;
        set => _align = value;
    }

    protected abstract int Columns { get; }

    public Vector2 GetContentSize(float width = float.PositiveInfinity)
    {
        Measure();
        return new Vector2(SumOf(_widths, _widths.Count, _gap.X), SumOf(_heights, _heights.Count, _gap.Y)) + (2f * _padding);
    }

    /// <summary>Does at once what would be done before the next picture.</summary>
    public void Refresh()
    {
        if (Get<FitContent>() is { IsRunning: true } fit)
        {
            fit.Refresh();
        }
        else
        {
            Place();
        }
    }

    protected internal override void OnCreate() => Object.GetOrAdd<Area>();

    protected internal override void OnLayout() => Refresh();

    internal void Place()
    {
        var size = GetContentSize();
        var room = Object.Area!.Rectangle;
        var state = new HashCode();
        state.Add((room, _gap, _padding, _align, Columns));
        foreach (var part in _parts)
        {
            state.Add((part, part.Size));
        }

        if (state.ToHashCode() == _placedState)
        {
            return;
        }

        _placedState = state.ToHashCode();
        var top = room.Y + room.Height - _padding.Y - ((room.Height - size.Y) * (1f - _align.Y));
        for (var row = 0; row < _heights.Count; row++)
        {
            var first = row * _widths.Count;
            var count = Math.Min(_widths.Count, _parts.Count - first);
            var free = room.Width - (2f * _padding.X) - SumOf(_widths, count, _gap.X);
            var left = room.X + _padding.X + (free * _align.X);
            for (var column = 0; column < count; column++)
            {
                var cell = new Rect(left, top - _heights[row], _widths[column], _heights[row]);
                Put(_parts[first + column], cell);
                left += _widths[column] + _gap.X;
            }

            top -= _heights[row] + _gap.Y;
        }
    }

    private static float SumOf(List<float> lengths, int count, float gap)
    {
        var sum = Math.Max(0, count - 1) * gap;
        for (var i = 0; i < count; i++)
        {
            sum += lengths[i];
        }

        return sum;
    }

    private void Put(Area part, Rect cell)
    {
        var corner = cell.Min + ((cell.Size - part.Size) * _align);
        part.Object.LocalPosition = corner + (part.Pivot * part.Size);
    }

    private void Measure()
    {
        _parts.Clear();
        _widths.Clear();
        _heights.Clear();
        foreach (var child in Object.Children)
        {
            if (child is { IsAlive: true, IsActive: true, Area: { } area })
            {
                // What hangs lower has its size first.
                child.Get<FitContent>()?.Refresh();
                _parts.Add(area);
            }
        }

        var columns = Math.Min(Columns, _parts.Count);
        for (var i = 0; i < _parts.Count; i++)
        {
            if (i < columns)
            {
                _widths.Add(0f);
            }

            if (i % columns == 0)
            {
                _heights.Add(0f);
            }

            _widths[i % columns] = Math.Max(_widths[i % columns], _parts[i].Size.X);
            _heights[i / columns] = Math.Max(_heights[i / columns], _parts[i].Size.Y);
        }
    }
}
