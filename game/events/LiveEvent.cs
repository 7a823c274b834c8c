namespace Brindlecourt;

/// <summary>
/// An event that runs for some days. It says for itself when it begins and ends, what its button shows and how it greets, what a clear
/// adds to it, and what giving up would lose.
/// </summary>
public abstract class LiveEvent : HomeAttraction
{
    /// <summary>After a stage of its own the event may have the way home to itself.</summary>
    /// <returns>Whether it has opened a window.</returns>
    public virtual bool OpenWindowAfterPuzzle(HomePresenter home) => false;

    /// <summary>Adds its button to the window in which a stage is started.</summary>
    public virtual void CreateEventButton(WindowPresenter window, SceneObject root)
    {
    }

    /// <summary>Counts a cleared stage of the house, in the write that pays for it.</summary>
    /// <param name="startedAt">When the play began. An event that has ended meanwhile still counts it.</param>
    /// <param name="progress">Takes what the player is to see of it.</param>
    public virtual void CountClear(int startedAt, IEventProgressScoreCalculator play, EventProgressData progress)
    {
    }

    /// <summary>Tells the server what has been counted, if others are to see it.</summary>
    public virtual void SendScore()
    {
    }

    /// <summary>Shows what giving up a play would lose. False when that is nothing.</summary>
    /// <param name="title">None, like the message, where only the picture has room.</param>
    /// <inheritdoc cref="CountClear"/>
    public virtual bool AddLoss(PuzzleGiveUpConfirmItemContainer container, Label? title, Label? message, int startedAt, PuzzleScore score) => false;
}
