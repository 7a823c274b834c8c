/*
 * Connects the calls of the stack to the presenter and the view on the same object. Animations go
 * to the view; the back action and the stages of opening and closing go to the presenter. A tap
 * outside the window ends in the same OnBack, except while the window opens.
 */
namespace Brindlecourt;

/// <summary>Ties the presenter and the view on its object into a window that can go on the stack.</summary>
public abstract class BaseWindow<TPresenter, TView> : StackableCanvas
    where TPresenter : WindowPresenter
    where TView : WindowView
{
    [FromTemplate] private bool _enableBackByTouchOutside = true;

    private TPresenter? _presenter;
    private TView? _view;
    private bool _isOpening;

    public TPresenter Presenter => _presenter ??= Get<TPresenter>()!;

    public TView View => _view ??= Get<TView>()!;

    public override void OnBack() => Presenter.OnBack();

    public override void PlayOpenAnimation(Action onFinished)
    {
        _isOpening = true;
        View.PlayOpenAnimation(() =>
        {
            // Cleared before onFinished, so that an exception there cannot leave the window deaf
            // to taps outside.
            _isOpening = false;
            onFinished();
        });
    }

    public override void PlayCloseAnimation(Action onFinished) => View.PlayCloseAnimation(onFinished);

    public override void OnCanvasOpenAnimationFinished() => Presenter.OnWindowOpenAnimationFinished();

    public override void OnCanvasCloseAnimationFinished() => Presenter.OnWindowCloseAnimationFinished();

    public override void OnCanvasBeforePoppedFromStack() => Presenter.OnBeforePoppedFromStack();

    public override void OnCanvasAfterPoppedFromStack() => Presenter.OnAfterPoppedFromStack();

    protected override void OnCreate()
    {
        if (_enableBackByTouchOutside && View.TouchBlocker is { } blocker)
        {
            blocker.OnClicked += OnTouchOutside;
        }

        // Push sets CanvasStack before it raises this, so the presenter gets the stack before the
        // opening animation starts.
        OnBeforePushedToStack += () => Presenter.InitializeStack(CanvasStack, this);
    }

    /// <summary>The second half of a double tap must not close what the first half opened.</summary>
    private void OnTouchOutside()
    {
        if (!_isOpening)
        {
            OnBack();
        }
    }
}
