using R3;

namespace Brindlecourt;

/// <summary>What gifts, offers and live events know of home: its buttons, and the queue of windows that greet the player.</summary>
public abstract class HomePresenter : ScenePresenter
{
    private readonly WindowOpenCallHandler _windowOpenCallHandler;

    protected HomePresenter() => _windowOpenCallHandler = new WindowOpenCallHandler(() => CanvasStack.TopCanvas);

    /// <summary>They end with home.</summary>
    public CompositeDisposable Subscriptions { get; } = [];

    /// <summary>The windows that are still to come.</summary>
    public int QueueSize => _windowOpenCallHandler.QueueSize;

    public abstract void ShowUi();

    /// <summary>Hides buttons and header.</summary>
    public abstract void HideUi();

    public abstract void OpenPuzzleConfirmWindow();

    /// <summary>The music of the room.</summary>
    public abstract void PlayBgm();

    /// <param name="entry">Opens its window when its turn has come; it answers none to let the next one run.</param>
    public void Enqueue(WindowOpenCallHandler.WindowOpenCall entry) => _windowOpenCallHandler.Enqueue(entry, withDequeue: false);

    public void OpenQueue() => _windowOpenCallHandler.Dequeue();

    public void ClearQueue() => _windowOpenCallHandler.Clear();

    /// <summary>Every button's handler goes through this.</summary>
    public Action Validated(Action onButtonClicked) => () =>
    {
        if (IsEnableToHandleButton())
        {
            onButtonClicked();
        }
    };

    public T GetButton<T>()
        where T : Behaviour =>
        Object.GetBelow<T>(includesInactive: true) ?? throw new InvalidOperationException($"Home has no {typeof(T).Name}: its scene's template lacks one.");

    /// <summary>Hides buttons and header until the window has closed.</summary>
    public T HideUiFor<T>(T window)
        where T : StackableCanvas
    {
        HideUi();
        window.OnAfterCloseAnimation += ShowUi;
        return window;
    }

    protected abstract bool IsEnableToHandleButton();

    protected override void OnDestroyed()
    {
        Subscriptions.Dispose();
        _windowOpenCallHandler.Dispose();
    }
}
