using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>
/// The rectangle of an object on a canvas. Place and size are plain values that anybody may change; the anchors only say how
/// they follow when the parent's rectangle changes, or the anchors themselves.
/// </summary>
public sealed class Area : Behaviour
{
    private static readonly Rect DesignScreen =
        new(-Screen.DesignWidth / 2f, -Screen.DesignHeight / 2f, Screen.DesignWidth, Screen.DesignHeight);

    [FromTemplate] private Vector2 _size = new(100f, 100f);
    [FromTemplate] private Vector2 _pivot = new(0.5f, 0.5f);
    [FromTemplate] private Vector2 _anchorMin = new(0.5f, 0.5f);
    [FromTemplate] private Vector2 _anchorMax = new(0.5f, 0.5f);

    // The anchors' points in the parent's coordinates when place and size were last right.
    [FromTemplate] private Vector2 _heldMin;
    [FromTemplate] private Vector2 _heldMax;

    /// <summary>The size has changed; lists and texts lay themselves out anew.</summary>
    public event Action? Resized;

    public Vector2 Size
    {
        get => _size;
        set
        {
            if (_size == value)
            {
                return;
            }

            _size = value;
            foreach (var child in Object.Children)
            {
                child.Area?.FollowParent();
            }

            Resized?.Invoke();
        }
    }

    /// <summary>The point that stands on the object's place, from (0, 0) at the lower left to (1, 1).</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set
        {
            Object.LocalPosition += (value - _pivot) * _size * Object.LocalScale;
            _pivot = value;
        }
    }

    public Vector2 AnchorMin => _anchorMin;

    public Vector2 AnchorMax => _anchorMax;

    /// <summary>In the object's own coordinates.</summary>
    public Rect Rectangle => new(-_pivot.X * _size.X, -_pivot.Y * _size.Y, _size.X, _size.Y);

    /// <summary>Where the pivot stands, counted from the point that the anchors hold on to.</summary>
    public Vector2 AnchoredPosition
    {
        get => Object.LocalPosition - AnchoredPoint;
        set => Object.LocalPosition = AnchoredPoint + value;
    }

    private Vector2 AnchoredPoint => _heldMin + ((_heldMax - _heldMin) * _pivot);

    /// <summary>What has no rectangle above it was laid out for the design's screen.</summary>
    internal Rect ParentRectangle => Object.Parent?.Area?.Rectangle ?? DesignScreen;

    /// <summary>Holds the lower left and the upper right corner on to these parts (0 to 1) of the parent's rectangle.</summary>
    public void SetAnchors(Vector2 min, Vector2 max)
    {
        _anchorMin = min;
        _anchorMax = max;
        FollowParent();
    }

    /// <summary>Covers the parent's whole rectangle, now and when it changes.</summary>
    public void FillParent()
    {
        var parent = ParentRectangle;
        (_anchorMin, _anchorMax) = (Vector2.Zero, Vector2.One);
        Object.LocalPosition = parent.Min + (_pivot * parent.Size);
        Size = parent.Size;
        Hold();
    }

    /// <summary>Takes the present place and size as right for the parent as it is now.</summary>
    public void Hold() => (_heldMin, _heldMax) = AnchorPoints();

    internal void FollowParent()
    {
        var (min, max) = AnchorPoints();
        var (movedMin, movedMax) = (min - _heldMin, max - _heldMax);
        (_heldMin, _heldMax) = (min, max);
        if (movedMin == Vector2.Zero && movedMax == Vector2.Zero)
        {
            return;
        }

        Object.LocalPosition += movedMin + ((movedMax - movedMin) * _pivot);
        Size += movedMax - movedMin;
    }

    private (Vector2 Min, Vector2 Max) AnchorPoints()
    {
        var parent = ParentRectangle;
        return (parent.Min + (_anchorMin * parent.Size), parent.Min + (_anchorMax * parent.Size));
    }
}
