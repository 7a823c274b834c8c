namespace Brindlecourt.Engine;

/// <summary>
/// A picture that is not seen itself: its solid part shows or hides the masked pictures whose place lies in its range.
/// </summary>
public sealed class SpriteMask : Behaviour, IPictured
{
    [FromTemplate] private Sprite? _sprite;
    [FromTemplate] private float _alphaCutoff = 0.5f;
    [FromTemplate] private SortingLayer _backLayer;
    [FromTemplate] private int _backOrder = int.MinValue;
    [FromTemplate] private SortingLayer _frontLayer = SortingLayer.UI;
    [FromTemplate] private int _frontOrder = int.MaxValue;

    public Sprite? Sprite
    {
        get => _sprite;
        set => _sprite = value;
    }

    /// <summary>The alpha from which on a pixel counts as solid.</summary>
    public float AlphaCutoff
    {
        get => _alphaCutoff;
        set => _alphaCutoff = value;
    }

    /// <summary>Masks from the first place up to the second one, both included.</summary>
    public void SetRange(SortingLayer backLayer, int backOrder, SortingLayer frontLayer, int frontOrder) =>
        (_backLayer, _backOrder, _frontLayer, _frontOrder) = (backLayer, backOrder, frontLayer, frontOrder);

    internal bool Covers(SortingPlace place) =>
        place.CompareTo(new SortingPlace(_backLayer, _backOrder)) >= 0
        && place.CompareTo(new SortingPlace(_frontLayer, _frontOrder)) <= 0;
}
