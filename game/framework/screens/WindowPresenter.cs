/*
 * Ties a window's logic to its canvas and to the stack that holds it. InitializeStack has to come
 * first: without a stack, removal does nothing, IsTopCanvas answers false and a swap answers null.
 */
namespace Brindlecourt;

/// <summary>The logic of a window. What it opens goes on the same stack, above its own window.</summary>
public abstract class WindowPresenter : BasePresenter
{
    private CanvasStack? _canvasStack;
    private StackableCanvas? _stackableCanvas;

    public override CanvasStack? CanvasStack => _canvasStack;

    public void InitializeStack(CanvasStack? stack, StackableCanvas stackableCanvas) =>
        (_canvasStack, _stackableCanvas) = (stack, stackableCanvas);

    public abstract void OnBack();

    public virtual void OnWindowOpenAnimationFinished()
    {
    }

    public virtual void OnWindowCloseAnimationFinished()
    {
    }

    public virtual void OnBeforePoppedFromStack()
    {
    }

    public virtual void OnAfterPoppedFromStack()
    {
    }

    public void RemoveFromStack()
    {
        // The canvas can also leave the stack without this method, through
        // StackableCanvas.RemoveFromStack, so its presence is checked first.
        if (_canvasStack is { } stack && stack.CanvasExists(_stackableCanvas))
        {
            stack.Remove(_stackableCanvas!);
            // Forgetting the stack makes a second call do nothing, and IsTopCanvas answers false
            // from here on.
            _canvasStack = null;
        }
    }

    public bool IsTopCanvas() => _canvasStack?.IsTopCanvas(_stackableCanvas) ?? false;

    /// <summary>
    /// Without a stack the template is not even loaded.
    /// </summary>
    public T? SwapCanvasTemplate<T>(string resourcePath)
        where T : StackableCanvas => _canvasStack is null ? null : SwapCanvasTemplate(Templates.Load<T>(resourcePath));

    public T? SwapCanvasTemplate<T>(T template)
        where T : StackableCanvas => _canvasStack?.SwapTemplate(_stackableCanvas!, template, disableTopCanvasCallback: false);
}
