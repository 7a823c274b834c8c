namespace Brindlecourt;

/// <summary>
/// Who may touch what, and when: the board and the display are open to the player while the stage is playing and no interlude is
/// under way. Nobody opens or closes them in any other way.
/// </summary>
public sealed class PuzzleOperability
{
    private PuzzlePresenter.State _state;
    private PuzzleInterlude _interludes;

    /// <summary>Whether the player may act from now on.</summary>
    public event Action<bool>? Changed;

    public bool CanOperate => _state == PuzzlePresenter.State.Playing && _interludes == PuzzleInterlude.None;

    public void SetState(PuzzlePresenter.State state) => Change(state, _interludes);

    public void Begin(PuzzleInterlude interlude) => Change(_state, _interludes | interlude);

    public void End(PuzzleInterlude interlude) => Change(_state, _interludes & ~interlude);

    /// <summary>Whether one of these is under way.</summary>
    public bool IsIn(PuzzleInterlude interludes) => (_interludes & interludes) != PuzzleInterlude.None;

    private void Change(PuzzlePresenter.State state, PuzzleInterlude interludes)
    {
        var couldOperate = CanOperate;
        (_state, _interludes) = (state, interludes);
        if (CanOperate != couldOperate)
        {
            Changed?.Invoke(CanOperate);
        }
    }
}
