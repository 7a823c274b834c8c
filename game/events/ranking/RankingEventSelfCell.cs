namespace Brindlecourt;

/// <summary>A copy of the player's row that lies on it, and sticks to the nearer edge of the list when that scrolls out.</summary>
public sealed class RankingEventSelfCell : Behaviour
{
    private const float ScrollSeconds = 0.5f;

    private ListView _list = null!;
    private int _selfIndex;

    /// <summary>Shows the copy and scrolls to the row. The copy must be a child of the list.</summary>
    /// <param name="selfIndex">-1 keeps it at the lower edge.</param>
    public void Follow(ListView list, int selfIndex)
    {
        (_list, _selfIndex) = (list, selfIndex);
        Object.SetActive(true);
        if (selfIndex >= 0)
        {
            list.ScrollTo(selfIndex, seconds: ScrollSeconds);
        }
    }

    // The row is looked up anew each frame: its object may have gone to another player since.
    protected override void OnLayout()
    {
        var (view, half) = (_list.Object.Area!.Rectangle, Object.Area!.Size.Y / 2f);
        var y = _list.Find(_selfIndex) is { } row ? _list.Object.ToLocal(row.Position).Y : IsAboveView() ? view.Max.Y : view.Min.Y;
        Object.LocalPosition = Object.LocalPosition with { Y = Math.Clamp(y, view.Min.Y + half, view.Max.Y - half) };
    }

    private bool IsAboveView() =>
        _selfIndex >= 0 && (_selfIndex + 0.5f) / _list.Count * _list.ScrollArea.Content.Size.Y < _list.ScrollArea.Offset.Y;
}
