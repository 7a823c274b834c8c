namespace Brindlecourt;

/// <summary>
/// Something that acts once after each move, when the board has come to rest. It takes as long as it needs and then calls
/// <see cref="Finish"/>.
/// </summary>
public abstract class PuzzleTurnEndProcessor(PuzzleStage stage, Action callback)
{
    protected readonly PuzzleStage _stage = stage;
    protected PuzzleGoalPresenter? _goalPresenter;

    public virtual void SetGoalPresenter(PuzzleGoalPresenter goalPresenter) => _goalPresenter = goalPresenter;

    /// <summary>Whether there is something to do at the end of this turn.</summary>
    public abstract bool ExistProcess();

    public void Begin()
    {
        if (ShouldProcess())
        {
            PlayProcess();
        }
        else
        {
            Finish();
        }
    }

    /// <summary>All processors have had their turn.</summary>
    public virtual void PlayAfterProcess()
    {
    }

    protected virtual bool ShouldProcess() => ExistProcess();

    /// <summary>Must lead to <see cref="Finish"/>, at once or later.</summary>
    protected abstract void PlayProcess();

    /// <summary>Also called when there was nothing to do.</summary>
    protected virtual void Finish() => callback();
}
