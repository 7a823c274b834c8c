namespace Brindlecourt;

/// <summary>An event that runs for some days: it says for itself when it begins and ends, what its button shows and how it greets.</summary>
public abstract class LiveEvent : HomeAttraction
{
    /// <summary>After a stage of its own the event may have the way home to itself.</summary>
    /// <returns>Whether it has opened a window.</returns>
    public virtual bool OpenWindowAfterPuzzle(HomePresenter home) => false;
}
