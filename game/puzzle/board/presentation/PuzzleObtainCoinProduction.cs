namespace Brindlecourt;

/// <summary>A coin that was won on the board, on its way to the coin display. It counts when it arrives.</summary>
public sealed class PuzzleObtainCoinProduction : ToGoalProduction
{
    private Action? _incrementAction;
    private Action<PuzzleObtainCoinProduction>? _callback;

    public void Play(Vector2 goal, Action? incrementAction, Action<PuzzleObtainCoinProduction>? callback)
    {
        _incrementAction = incrementAction;
        _callback = callback;
        Init(0);
        CreateParticleOfFlying(PuzzleParticleType.ObtainCoinParticle);
        BeginMove(PuzzleAdjustValue.Instance.ObtainCoinInfo, goal, Finish);
    }

    /// <summary>Arrives at once.</summary>
    public void Skip() => FinishMove();

    private void Finish()
    {
        _incrementAction?.Invoke();
        _callback?.Invoke(this);
    }
}
