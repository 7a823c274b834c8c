namespace Brindlecourt;

/// <summary>Something short-lived that goes back to its pool instead of being destroyed.</summary>
public class ReuseBehaviour : Behaviour
{
    private Action<ReuseBehaviour>? _releaseAction;

    /// <summary>Once for each pool, on the object that all others are copied from: what it sets here, they inherit.</summary>
    public virtual void InitOnFirstInstantiate()
    {
    }

    /// <summary>Called by the pool each time it hands the object out.</summary>
    public virtual void Init(Action<ReuseBehaviour> releaseAction) => _releaseAction = releaseAction;

    /// <summary>Back to the pool. Once for each use; further calls do nothing.</summary>
    public virtual void Release()
    {
        var releaseAction = _releaseAction;
        _releaseAction = null;
        releaseAction?.Invoke(this);
    }

    protected void AddSortingOrder(int sortingOrder)
    {
        foreach (var visual in GetVisuals())
        {
            visual.SortingOrder += sortingOrder;
        }
    }

    protected void SetSortingLayerName(SortingLayer layerName)
    {
        foreach (var visual in GetVisuals())
        {
            visual.SortingLayer = layerName;
        }
    }

    private List<Visual> GetVisuals()
    {
        var visuals = new List<Visual>();
        Object.GetAllBelow(visuals);
        return visuals;
    }
}
