namespace Brindlecourt;

/// <summary>The window of an offer: it sells one product, and closes after any result.</summary>
public abstract class OfferWindow : BaseWindow<OfferPresenter, OfferView>
{
    /// <summary>Runs when it begins to close.</summary>
    public Action? CloseCallback { get; set; }

    public void Show() => Presenter.Show();

    public override void PlayCloseAnimation(Action onFinished)
    {
        CloseCallback?.Invoke();
        base.PlayCloseAnimation(onFinished);
    }
}
