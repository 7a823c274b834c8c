namespace Brindlecourt;

/// <summary>An offer behind its button. A term begins only when its window opens, so that none runs out unseen.</summary>
public abstract class HomeOffer : HomeAttraction
{
    protected static bool CanShop => UserDataAccessorManager.ProfileDataAccessor.IsEnableToShowShop;

    protected abstract string WindowPath { get; }

    public OfferWindow Open(HomePresenter home)
    {
        var window = home.PushCanvasTemplate<OfferWindow>(WindowPath);
        window.CloseCallback = () => UpdateButton(home);
        window.Show();
        return window;
    }

    protected abstract void UpdateButton(HomePresenter home);

    /// <param name="record">Notes that the player sees it.</param>
    protected void Enqueue(HomePresenter home, Action record) => home.Enqueue(() =>
    {
        record();
        return Open(home);
    });
}
