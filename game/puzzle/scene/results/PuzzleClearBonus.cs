using System.Collections;

namespace Brindlecourt;

/// <summary>
/// What the board still gives after the clear. Every bomb and eraser on it fires and brings coins, every move that is left becomes
/// one more bomb. Skipping brings what all of it would have brought.
/// </summary>
public sealed class PuzzleClearBonus : Behaviour
{
    private const float FirstBombSeconds = 0.01f;
    private const float BombIntervalSeconds = 0.3f;

    private readonly List<ToGoalParticlePlayer> _actionCountToBombParticleList = [];
    private PuzzleStage _stage = null!;
    private PuzzleSpecialGimmickAutoExplosioner _specialGimmickAutoExplosioner = null!;
    private PuzzleActionCountPresenter _actionCountPresenter = null!;
    private Action? _callback;

    /// <summary>Whatever still lands or explodes after the end changes nothing any more.</summary>
    private bool _hasEnded;

    private static PuzzleHeaderAndFooterController Header => PuzzleHeaderAndFooterController.Instance;

    public void Init(PuzzleStage stage, PuzzleActionCountPresenter actionCountPresenter)
    {
        (_stage, _actionCountPresenter) = (stage, actionCountPresenter);
        _specialGimmickAutoExplosioner = Object.AddComponent<PuzzleSpecialGimmickAutoExplosioner>();
        _specialGimmickAutoExplosioner.Init(stage);
        _specialGimmickAutoExplosioner.GotStuck += Skip;
    }

    /// <param name="callback">Runs when all coins are counted.</param>
    public void Begin(Action callback)
    {
        _callback = callback;
        PuzzleBombPlayer.Played += OnPlayBomb;
        PuzzleOneColorEraserPlayerCreator.Played += OnPlayOneColorEraser;
        BeginAutoExplosion();
    }

    /// <summary>The player does not want to see the rest.</summary>
    public void Skip()
    {
        if (!_hasEnded)
        {
            Settle();
            _callback?.Invoke();
        }
    }

    /// <summary>Counts at once what is still to come.</summary>
    public void Settle()
    {
        if (_hasEnded)
        {
            return;
        }

        _stage.Skip();
        PuzzleOneColorEraserPlayerCreator.Skip();
        StopAllRoutines();
        _specialGimmickAutoExplosioner.Stop();

        var moves = _actionCountPresenter.CurrentValue + _actionCountToBombParticleList.Count;
        var coins = Enumerable.Range(0, moves).Sum(static _ => GetCoin(PuzzleBalanceValue.GetBombTypeFromActionCount()));
        Header.IncrementObtainCoin(coins + CatchFlyingMoves() + CountCoinsOnBoard());
        End();
    }

    protected override void OnDestroyed()
    {
        PuzzleBombPlayer.Played -= OnPlayBomb;
        PuzzleOneColorEraserPlayerCreator.Played -= OnPlayOneColorEraser;
    }

    private static int GetCoin(PuzzleBombType bombType) => PuzzleBalanceValue.BOMB_OBTAIN_COIN_DICT[bombType];

    private static void OnPlayBomb(Vector2 position, PuzzleBombType bombType) => FlyCoins(position, GetCoin(bombType));

    private static void OnPlayOneColorEraser(Vector2 position) => FlyCoins(position, PuzzleBalanceValue.ONE_COLOR_ERASER_OBTAIN_COIN);

    private static void FlyCoins(Vector2 position, int count)
    {
        for (; count > 0; count--)
        {
            PuzzleProductionGenerator.Instance.PlayObtainCoinProduction(
                position, Header.ObtainCoinHeaderPosition, Header.IncrementObtainCoin);
        }
    }

    private void BeginAutoExplosion()
    {
        if (!_hasEnded)
        {
            _specialGimmickAutoExplosioner.BeginIfNeeded(FinishAutoExplosion);
        }
    }

    private void FinishAutoExplosion()
    {
        if (_actionCountPresenter.CurrentValue == 0)
        {
            End();
            _callback!();
            return;
        }

        var slots = _stage.SlotSet.GetSlotList(PuzzlePieceType.BasicPiece).FindAll(static slot => !slot.IsLocked);
        if (slots.Count == 0)
        {
            // The board is at rest, so no cell for a bomb will come free.
            Skip();
            return;
        }

        StartRoutine(ActionCountToBomb([.. slots.Shuffle().Take(_actionCountPresenter.CurrentValue)]));
    }

    private IEnumerator ActionCountToBomb(List<PuzzleSlot> slots)
    {
        // A far flight may land after a near one that set out later.
        var callbackSet = new CallbackSet(BeginAutoExplosion);
        var callbacks = slots.ConvertAll(_ => callbackSet.GetCallback());
        yield return Wait.Seconds(FirstBombSeconds);
        foreach (var (slot, callback) in slots.Zip(callbacks))
        {
            FlyMove(slot, callback);
            yield return Wait.Seconds(BombIntervalSeconds);
        }
    }

    /// <param name="callback">Runs when the bomb lies there.</param>
    private void FlyMove(PuzzleSlot slot, Action callback)
    {
        _actionCountPresenter.DecrementLimit();
        var particle = (ToGoalParticlePlayer)PuzzleProductionGenerator.Instance.PlayParticle(
            PuzzleParticleType.PuzzleActionCountToBombParticle, _actionCountPresenter.Object.Position);
        _actionCountToBombParticleList.Add(particle);
        particle.Init(
            PuzzleAdjustValue.Instance.ActionCountToBombParticleInfo,
            slot.Object.Position,
            () => MatchingPuzzlePieceChanger.ActionCountToBomb(_stage, slot.Position, callback),
            landed => _actionCountToBombParticleList.Remove(landed));
    }

    /// <summary>One coin for each, on top of what its bomb would have brought.</summary>
    private int CatchFlyingMoves()
    {
        var count = _actionCountToBombParticleList.Count;
        _actionCountToBombParticleList.ForEach(static particle => particle.Release());
        _actionCountToBombParticleList.Clear();
        return count;
    }

    private int CountCoinsOnBoard()
    {
        // What explodes already has been counted.
        var bombs = _stage.SlotSet.GetSlotList(PuzzlePieceType.Bomb)
            .FindAll(static slot => !slot.IsLockedFor(PuzzleSlotLockType.ExplodeAnimation));
        var erasers = _stage.SlotSet.GetSlotList(PuzzlePieceType.OneColorEraser);
        return bombs.Sum(static slot => GetCoin(((PuzzleBomb)slot.Piece!).BombType))
            + (erasers.Count * PuzzleBalanceValue.ONE_COLOR_ERASER_OBTAIN_COIN);
    }

    private void End()
    {
        _hasEnded = true;

        // Coins that still fly arrive now.
        PuzzleProductionGenerator.Instance.Skip();
    }
}
