/*
 * Keeps the open windows in a list whose last entry is on top, and takes each through opening and
 * closing. Push attaches a window, gives it an order counted from the current top and starts its
 * animation without waiting for it. Remove takes the window off the list first and then plays the
 * closing animation, after which Finish raises the last callbacks and destroys it. A closing
 * window is therefore no longer counted by TopCanvas, HasCanvas or CoversScene.
 */
namespace Brindlecourt;

/// <summary>The open windows and dialogs of a scene, from the oldest to the one on top.</summary>
public sealed class CanvasStack : Behaviour
{
    [FromTemplate] private int _baseOrderInLayer;
    [FromTemplate] private SceneObject _root = null!;
    [FromTemplate] private StackableCanvasSeparator _separatorTemplate = null!;

    private readonly List<StackableCanvas> _stack = [];
    private Canvas? _canvas;

    public int SortingOrderStride { get; set; } = 10;

    public Action<Type, CanvasStack>? OnStackPushed { get; set; }

    public Action<Type, CanvasStack>? OnStackPopped { get; set; }

    public StackableCanvas? TopCanvas => _stack.Count > 0 ? _stack[^1] : null;

    public bool HasCanvas => _stack.Count > 0;

    public bool CoversScene => _stack.Exists(static canvas => canvas.CoversScene);

    public Canvas Canvas => _canvas ??= Get<Canvas>()!;

    public SceneObject RootTransform => _root;

    public bool CanvasExists(StackableCanvas? canvas) => canvas is not null && _stack.Contains(canvas);

    public bool IsTopCanvas(StackableCanvas? canvas) => canvas is not null && ReferenceEquals(canvas, TopCanvas);

    /// <summary>The orders of windows that are open never change, so a later one always counts from the top one.</summary>
    public int CalcNextCanvasSortingOrder(StackableCanvas nextCanvasToAdd) =>
        (TopCanvas?.Canvas.SortingOrder ?? _baseOrderInLayer) + SortingOrderStride + nextCanvasToAdd.SortOrderOffset;

    public T PushTemplate<T>(T template)
        where T : StackableCanvas => Push(Instantiate(template));

    public T Push<T>(T canvas)
        where T : StackableCanvas
    {
        // Set before the callback below, whose handlers read it, as the one in BaseWindow does.
        canvas.CanvasStack = this;
        canvas.CollectSubAnimations();
        canvas.OnBeforePushedToStack?.Invoke();

        var separator = _separatorTemplate.Object.Copy(canvas.Object);
        separator.SiblingIndex = 0;
        if (!canvas.DarkensBehind)
        {
            // The separator stays even when the window does not darken what lies behind; it only
            // loses its colour.
            separator.Get<Image>()!.Color = default;
        }

        canvas.Object.SetParent(_root, keepsPlace: false);
        canvas.Object.SiblingIndex = _root.Children.Count - 1;
        canvas.Object.LocalScale = Vector2.One;
        canvas.Object.Area!.FillParent();
        // Worked out before the window joins the list, or it would count from itself. With a base
        // of 100, a stride of 10 and no offset, the first window gets 110; above a top at 110 the
        // next gets 120.
        var order = CalcNextCanvasSortingOrder(canvas);
        _stack.Add(canvas);
        canvas.UpdateSortingOrder(Canvas.SortingLayer, order);
        // Does not run when the opening is stopped; DialogBox then raises OnAfterOpenAnimation
        // itself.
        canvas.PlayOpenAnimation(() =>
        {
            canvas.OnCanvasOpenAnimationFinished();
            canvas.OnAfterOpenAnimation?.Invoke();
        });
        canvas.PlaySubOpenAnimation();
        canvas.OnAfterPushedToStack?.Invoke();
        OnStackPushed?.Invoke(canvas.GetType(), this);
        return canvas;
    }

    public void Remove(StackableCanvas target)
    {
        // A second call while the window is closing ends here, so its callbacks are not raised
        // twice.
        if (!CanvasExists(target))
        {
            return;
        }

        target.OnCanvasBeforePoppedFromStack();
        target.OnBeforePoppedFromStack?.Invoke();
        _stack.RemoveAll(canvas => ReferenceEquals(canvas, target));
        target.OnCanvasAfterPoppedFromStack();
        target.OnAfterPoppedFromStack?.Invoke();
        // Cleared only after the callbacks above, which may still need it. From here on a
        // DialogBox counts as closed and ignores answers.
        target.CanvasStack = null;
        StackableCanvasSeparator.Cover(target.Object);
        target.PlayCloseAnimation(() => Finish(target));
        target.PlaySubCloseAnimation();
    }

    /// <param name="disableTopCanvasCallback">Lets nobody hear that <paramref name="source"/> closes.</param>
    public T? SwapTemplate<T>(StackableCanvas source, T? template, bool disableTopCanvasCallback)
        where T : StackableCanvas => template is null ? null : Swap(source, Instantiate(template), disableTopCanvasCallback);

    /// <inheritdoc cref="SwapTemplate"/>
    public T? Swap<T>(StackableCanvas source, T? destination, bool disableTopCanvasCallback)
        where T : StackableCanvas
    {
        if (destination is null)
        {
            return null;
        }

        // A source that is already closing keeps its callbacks, among them the answer of a dialog.
        if (disableTopCanvasCallback && CanvasExists(source))
        {
            source.ClearCallbacks();
        }

        // Removed first, so the new window counts from the one below: replacing a top at 120 over
        // one at 110 gives 120 again, with a stride of 10 and no offset.
        Remove(source);
        return Push(destination);
    }

    /// <summary>Throws all windows away without a word.</summary>
    public void Clear()
    {
        // Windows that are already closing are not in the list, so this does not reach them.
        while (TopCanvas is { } top)
        {
            top.Object.Destroy();
            _stack.RemoveAt(_stack.Count - 1);
        }
    }

    private T Instantiate<T>(T template)
        where T : StackableCanvas => template.Object.Copy(_root).Get<T>()!;

    /// <summary>A mistake in a callback must not leave a window behind that keeps all taps for ever.</summary>
    private void Finish(StackableCanvas target)
    {
        // Each handler has its own guard, so one that fails does not hold up the next.
        // OnBeforeDestroyed carries the answer of a DialogBox.
        World.Guard(target, static canvas => canvas.OnCanvasCloseAnimationFinished());
        World.Guard(target, static canvas => canvas.OnAfterCloseAnimation?.Invoke());
        World.Guard(target, static canvas => canvas.Closed?.Invoke());
        World.Guard(target, static canvas => canvas.OnBeforeDestroyed?.Invoke());
        target.Object.Destroy();
        target.OnAfterDestroyed?.Invoke();
        OnStackPopped?.Invoke(target.GetType(), this);
    }
}
