using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>
/// Any number of rows in a <see cref="ScrollArea"/>, made from one template. Only those in sight exist; an object that leaves at
/// one end is filled again for the other. Rows may differ in height.
/// </summary>
public sealed class ListView : Behaviour
{
    [FromTemplate] private ScrollArea _scrollArea = null!;
    [FromTemplate] private Area _row = null!;
    [FromTemplate] private float _gap;
    [FromTemplate] private float _margin;

    private readonly List<float> _heights = [];
    private readonly List<Row> _shown = [];
    private readonly Stack<Area> _spare = new();
    private (Vector2 Offset, Vector2 View) _placedFor;

    /// <summary>An object stands for the row of this number and must show it.</summary>
    public event Action<SceneObject, int>? RowShown;

    /// <summary>An object no longer stands for the row of this number.</summary>
    public event Action<SceneObject, int>? RowHidden;

    public ScrollArea ScrollArea
    {
        get => _scrollArea;
        set => _scrollArea = value;
    }

    /// <summary>The model of all rows, which is not seen itself.</summary>
    public Area RowTemplate
    {
        get => _row;
        set => _row = value;
    }

    public int Count => _heights.Count;

    /// <summary>The objects that stand for rows, from the top down.</summary>
    public IEnumerable<SceneObject> ShownRows => _shown.Select(static row => row.Area.Object);

    private float ViewHeight => _scrollArea.Object.Area!.Size.Y;

    /// <summary>Shows this many rows, all filled anew. What is in sight exists when the call returns.</summary>
    public void Reset(int count)
    {
        HideRows(0, int.MaxValue);
        _heights.Clear();
        for (var i = 0; i < count; i++)
        {
            _heights.Add(_row.Size.Y);
        }

        Refresh();
    }

    /// <summary>Takes one row out; those below it move up.</summary>
    public void Remove(int index)
    {
        HideRows(index, index);
        _heights.RemoveAt(index);
        for (var i = 0; i < _shown.Count; i++)
        {
            if (_shown[i].Index > index)
            {
                _shown[i] = _shown[i] with { Index = _shown[i].Index - 1 };
            }
        }

        Refresh();
    }

    /// <summary>The object that stands for a row; null while that is out of sight.</summary>
    public SceneObject? Find(int index)
    {
        foreach (var row in _shown)
        {
            if (row.Index == index)
            {
                return row.Area.Object;
            }
        }

        return null;
    }

    /// <summary>Brings a row to a place of the view, each given from 0 at the top to 1 at the bottom.</summary>
    public Tween ScrollTo(int index, float viewPoint = 0.5f, float rowPoint = 0.5f, float seconds = 0f)
    {
        var point = TopOf(index) + (_heights[index] * rowPoint);
        return _scrollArea.ScrollTo(new Vector2(_scrollArea.Offset.X, point - (ViewHeight * viewPoint)), seconds);
    }

    protected internal override void OnCreate()
    {
        if (_row.Object.Parent is not null)
        {
            _row.Object.SetActive(false);
        }
    }

    protected internal override void OnLayout()
    {
        if (_placedFor != (_scrollArea.Offset, _scrollArea.Object.Area!.Size) || HasChangedHeight())
        {
            Refresh();
        }
    }

    private bool HasChangedHeight()
    {
        foreach (var (index, area) in _shown)
        {
            if (area.Size.Y != _heights[index])
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Makes exactly the rows that are in sight and puts each in its place.</summary>
    private void Refresh()
    {
        // A shorter list may not reach as far as the view has scrolled.
        ResizeContent(grown: 0f);
        var (viewTop, viewBottom) = (_scrollArea.Offset.Y, _scrollArea.Offset.Y + ViewHeight);
        var (first, top) = (0, _margin);
        while (first < Count && top + _heights[first] <= viewTop)
        {
            top += _heights[first++] + _gap;
        }

        HideRows(0, first - 1);
        var (next, grown) = (first, 0f);
        for (; next < Count && top < viewBottom + grown; next++)
        {
            var height = Show(next, next - first);
            if (top < viewTop)
            {
                // Only now is it known how high this row is. What is in sight below it must not jump.
                grown += height - _heights[next];
            }

            _heights[next] = height;
            top += height + _gap;
        }

        HideRows(next, int.MaxValue);
        ResizeContent(grown);
        foreach (var (index, area) in _shown)
        {
            var upperEnd = _scrollArea.Content.Rectangle.Max.Y - TopOf(index);
            area.Object.LocalPosition = area.Object.LocalPosition with { Y = upperEnd - ((1f - area.Pivot.Y) * area.Size.Y) };
        }

        _placedFor = (_scrollArea.Offset, _scrollArea.Object.Area!.Size);
    }

    private void ResizeContent(float grown)
    {
        var content = _scrollArea.Content;
        content.Size = content.Size with { Y = Count == 0 ? 0f : TopOf(Count) - _gap + _margin };
        _scrollArea.Shift(new Vector2(0f, grown));
    }

    /// <summary>Answers the height of the row.</summary>
    private float Show(int index, int place)
    {
        if (place < _shown.Count && _shown[place].Index == index)
        {
            return _shown[place].Area.Size.Y;
        }

        var area = _spare.TryPop(out var spare) ? spare : _row.Object.Copy(_scrollArea.Content.Object).Area!;
        _shown.Insert(place, new Row(index, area));
        area.Object.SetActive(true);
        RowShown?.Invoke(area.Object, index);
        area.Get<FitContent>()?.Refresh();
        return area.Size.Y;
    }

    private void HideRows(int from, int to)
    {
        for (var i = _shown.Count - 1; i >= 0; i--)
        {
            var (index, area) = _shown[i];
            if (index >= from && index <= to)
            {
                _shown.RemoveAt(i);
                _spare.Push(area);
                RowHidden?.Invoke(area.Object, index);
                area.Object.SetActive(false);
            }
        }
    }

    /// <summary>From the content's upper end down to the row.</summary>
    private float TopOf(int index)
    {
        var top = _margin;
        for (var i = 0; i < index; i++)
        {
            top += _heights[i] + _gap;
        }

        return top;
    }

    private readonly record struct Row(int Index, Area Area);
}
