namespace Brindlecourt;

/// <summary>
/// What opens over a scene: a window, a dialog, a message. Its life: before push, open animation end, after push, before pop,
/// after pop, close animation end, before destroyed, destroyed; in each step the class's own hook runs before its users' callbacks.
/// </summary>
public class StackableCanvas : Behaviour
{
    [FromTemplate] private int _sortOrderOffset;
    [FromTemplate] private bool _darkensBehind = true;

    private readonly List<StackableCanvasAnimation> _subAnimations = [];
    private Canvas? _canvas;

    /// <summary>Added to the drawing order that the stack gives.</summary>
    public int SortOrderOffset
    {
        get => _sortOrderOffset;
        set => _sortOrderOffset = value;
    }

    /// <summary>False for a window that plays in the room, which must stay bright.</summary>
    public bool DarkensBehind => _darkensBehind;

    /// <summary>Figures behind it would be seen only in part, and go.</summary>
    public virtual bool CoversScene => _darkensBehind;

    public Canvas Canvas => _canvas ??= Get<Canvas>()!;

    public CanvasStack? CanvasStack { get; internal set; }

    public SortingLayer SortLayerId => Canvas.SortingLayer;

    public Action? OnBeforePushedToStack { get; set; }

    public Action? OnAfterPushedToStack { get; set; }

    public Action? OnBeforePoppedFromStack { get; set; }

    public Action? OnAfterPoppedFromStack { get; set; }

    public Action? OnAfterOpenAnimation { get; set; }

    public Action? OnAfterCloseAnimation { get; set; }

    public Action? OnBeforeDestroyed { get; set; }

    public Action? OnAfterDestroyed { get; set; }

    /// <summary>For the queue that waits for this window; its users' callbacks can be cleared.</summary>
    internal Action? Closed { get; set; }

    public virtual void OnBack()
    {
    }

    public virtual void PlayOpenAnimation(Action onFinished) => onFinished();

    public virtual void PlayCloseAnimation(Action onFinished) => onFinished();

    public virtual void OnCanvasOpenAnimationFinished()
    {
    }

    public virtual void OnCanvasCloseAnimationFinished()
    {
    }

    public virtual void OnCanvasBeforePoppedFromStack()
    {
    }

    public virtual void OnCanvasAfterPoppedFromStack()
    {
    }

    public void UpdateSortingOrder(SortingLayer sortingLayerId, int orderInLayer)
    {
        Canvas.SortingLayer = sortingLayerId;
        Canvas.SortingOrder = orderInLayer;
    }

    public void CollectSubAnimations()
    {
        _subAnimations.Clear();
        Object.GetAllBelow(_subAnimations);
    }

    public void PlaySubOpenAnimation() => _subAnimations.ForEach(static animation => animation.PlayOpen());

    public void PlaySubCloseAnimation() => _subAnimations.ForEach(static animation => animation.PlayClose());

    public void RemoveFromStack() => CanvasStack?.Remove(this);

    internal void ClearCallbacks()
    {
        OnBeforePushedToStack = null;
        OnAfterPushedToStack = null;
        OnBeforePoppedFromStack = null;
        OnAfterPoppedFromStack = null;
        OnAfterOpenAnimation = null;
        OnAfterCloseAnimation = null;
        OnBeforeDestroyed = null;
        OnAfterDestroyed = null;
    }
}
