namespace Brindlecourt;

/// <summary>What calls for the player at home, be it a gift, an offer or a live event: by a button, by a window that opens by itself, or by both.</summary>
public abstract class HomeAttraction
{
    /// <summary>As home opens, before it is seen.</summary>
    public virtual void Register(HomePresenter home)
    {
    }

    /// <summary>Adds what is due now to the windows that greet the player. Opens nothing.</summary>
    public virtual void EnqueueWindows(HomePresenter home)
    {
    }
}
