namespace Brindlecourt;

/// <summary>
/// The standard dialog with a title, a text, an OK button and perhaps a cancel button. Its callback runs when it is gone.
/// </summary>
public class DialogBox : DialogBoxBase
{
    private static readonly int HighlightAnimation = Animator.Key("Highlighted");

    [FromTemplate] private Label _title = null!;
    [FromTemplate] private SceneObject _titleFrame = null!;
    [FromTemplate] private Label _body = null!;
    [FromTemplate] private Button? _okButton;
    [FromTemplate] private Animator? _okButtonAnimator;
    [FromTemplate] private Label? _okButtonText;
    [FromTemplate] private Button? _cancelButton;
    [FromTemplate] private Animator? _cancelButtonAnimator;
    [FromTemplate] private Label? _cancelButtonText;

    public string Title
    {
        set
        {
            _title.Text = value;
            _titleFrame.SetActive(!string.IsNullOrEmpty(value));
        }
    }

    public string Body
    {
        set => _body.Text = value;
    }

    public string OkText
    {
        set => _okButtonText?.Text = value;
    }

    public string CancelText
    {
        set => _cancelButtonText?.Text = value;
    }

    public Action? OnOk { get; set; }

    public Action? OnCancel { get; set; }

    public bool CanInvokeOkByBackKey { get; set; } = true;

    public bool IsOkPushed { get; set; }

    public bool IsCancelPushed { get; set; }

    public bool IsClosed => CanvasStack is null;

    public void HideButtons()
    {
        _okButton?.Object.SetActive(false);
        _cancelButton?.Object.SetActive(false);
    }

    /// <summary>For a question whose yes buys or deletes something: only a click can say that.</summary>
    public void IgnoreEnter() => _okButton?.Get<EnterKey>()?.IsEnabled = false;

    /// <summary>Closes without an answer: neither callback runs.</summary>
    public void Close() => RemoveFromStack();

    /// <summary>The back key cancels where that is possible, and confirms otherwise.</summary>
    public override void OnBack()
    {
        if (_cancelButton is not null)
        {
            OnCancelPushed();
        }
        else if (CanInvokeOkByBackKey && _okButton is not null)
        {
            OnOkPushed();
        }
    }

    public virtual void OnOkPushed()
    {
        if (TakeAnswer())
        {
            IsOkPushed = true;
            CloseWith(_okButtonAnimator, () => OnOk?.Invoke());
        }
    }

    public virtual void OnCancelPushed()
    {
        if (TakeAnswer())
        {
            IsCancelPushed = true;
            CloseWith(_cancelButtonAnimator, () => OnCancel?.Invoke());
        }
    }

    /// <summary>The buttons take no more taps but look as before: a dialog that closes must not turn grey.</summary>
    public void DisableButton()
    {
        _okButton?.IsEnabled = false;
        _cancelButton?.IsEnabled = false;
    }

    public void PlayButtonCloseAnimation(Animator? buttonAnimator) => buttonAnimator?.Play(HighlightAnimation);

    protected override void OnCreate()
    {
        _okButton?.AddSafeClickEvent(OnOkPushed);
        _cancelButton?.AddSafeClickEvent(OnCancelPushed);
        _titleFrame.SetActive(false);
    }

    /// <summary>An answer cuts the opening short, but is ignored once the dialog closes.</summary>
    private bool TakeAnswer()
    {
        if (IsClosed)
        {
            return false;
        }

        if (IsAnimatingOpenAnimation)
        {
            StopOpenAnimation();
            OnAfterOpenAnimation?.Invoke();
        }

        return true;
    }

    private void CloseWith(Animator? buttonAnimator, Action answer)
    {
        OnBeforeDestroyed += answer;
        DisableButton();
        PlayButtonCloseAnimation(buttonAnimator);
        RemoveFromStack();
    }
}
