namespace Brindlecourt;

/// <summary>
/// Throws what flowerpots, ribbon boxes and glass stalls make onto plain pieces, whose cells it keeps until it has landed. Where
/// there are too few of them, it waits.
/// </summary>
public sealed class PuzzleBasicPieceProducer : SingletonBehaviour<PuzzleBasicPieceProducer>
{
    public const float RetrySeconds = 0.2f;

    /// <summary>What is in the air, by the class of those that have thrown it.</summary>
    private readonly Dictionary<Type, int> _counter = [];
    private PuzzleStage _stage = null!;
    private PuzzleGoalPresenter _goalPresenter = null!;

    public static PuzzleBasicPieceProducer Of(PuzzleStage stage) => stage.Object.Get<PuzzleBasicPieceProducer>()!;

    /// <summary>The cells in which a plain piece lies still.</summary>
    public static List<PuzzleSlot> GetFreeSlotList(PuzzleSlotSet slotSet) =>
        slotSet.GetSlotList(PuzzlePieceType.BasicPiece).FindAll(static slot => slot.CanTouch);

    /// <summary>Opens a cell that was kept for a flight. False when it was lost meanwhile, as to paint, which asks for no lock.</summary>
    public static bool TakeBack(PuzzleSlot slot, PuzzleSlotLockType lockType)
    {
        var isKept = slot.IsLockedFor(lockType) && slot.Piece is PuzzleBasicPiece;
        slot.UnlockFrom(lockType);
        return isKept;
    }

    public void Initialize(PuzzleStage stage, PuzzleGoalPresenter goalPresenter) => (_stage, _goalPresenter) = (stage, goalPresenter);

    /// <summary>Gives so many pieces of other colours this one, and never fewer.</summary>
    /// <param name="playProduceAnimationAction">Runs when they set out.</param>
    public void ProduceAtRandom(
        Vector2 appearPosition, MatchingPuzzlePieceType matchingPieceType, int num, Action? playProduceAnimationAction)
    {
        var arg = new PuzzleBasicPieceProductionProduction.Arg(
            CommonSpriteProvider.Instance.GetBasicPieceSprite(matchingPieceType),
            PuzzleParticleType.BasicPieceProductionFlyParticle,
            PuzzleParticleType.ArrivedBasicPieceProductionParticle,
            OnComplete);
        Throw(appearPosition, num, arg, GetSlotList, playProduceAnimationAction);

        List<PuzzleSlot> GetSlotList() =>
            GetFreeSlotList(_stage.SlotSet).FindAll(slot => PuzzleSlotUtility.SlotToMatchingPieceType(slot) != matchingPieceType);

        void OnComplete(PuzzleSlot slot)
        {
            slot.ChangePiece(PuzzlePieceGenerator.Instance.GetMatchingPiece(matchingPieceType));
            _stage.MatchIfNeeded(slot.Position);
        }
    }

    /// <summary>Throws as many as it makes at once, but no more than are still wanted.</summary>
    public void PieceProduceAtRandom(Vector2 position, IProductionProduce productionProduce)
    {
        var num = Math.Min(productionProduce.ProductionNum, GetWantedNum(productionProduce));
        if (num < 1)
        {
            productionProduce.OnCompleteAll(isArchieved: true);
            return;
        }

        if (GetSlotList().Count < num)
        {
            // From the top, for fewer may be wanted by then.
            Object.CallAfter(RetrySeconds, () => PieceProduceAtRandom(position, productionProduce));
            return;
        }

        var type = productionProduce.GetType();
        _counter[type] = _counter.GetValueOrDefault(type) + num;
        var arg = new PuzzleBasicPieceProductionProduction.Arg(
            productionProduce.FlyingSprite, productionProduce.ParticleOnPlay, productionProduce.ParticleOnArriveAt, OnComplete);
        Throw(position, num, arg, GetSlotList, productionProduce.OnPlay);

        List<PuzzleSlot> GetSlotList() => productionProduce.GetSlotList(_stage.SlotSet);

        void OnComplete(PuzzleSlot slot)
        {
            _counter[type]--;
            productionProduce.OnArriveAt(slot);
            if (--num == 0)
            {
                productionProduce.OnCompleteAll(GetWantedNum(productionProduce) < 1);
            }
        }
    }

    private int GetWantedNum(IProductionProduce producer) =>
        producer.GetRemainGoalCount(_goalPresenter) - producer.GetCurrentCount(_stage.SlotSet) - _counter.GetValueOrDefault(producer.GetType());

    private void Throw(
        Vector2 from, int num, PuzzleBasicPieceProductionProduction.Arg arg, Func<List<PuzzleSlot>> getSlotList, Action? onPlay)
    {
        var slots = getSlotList();
        if (slots.Count < num)
        {
            Object.CallAfter(RetrySeconds, () => Throw(from, num, arg, getSlotList, onPlay));
            return;
        }

        var targets = slots.Shuffle()[..num];
        targets.ForEach(static slot => slot.Lock(PuzzleSlotLockType.BasicPieceProduction));
        onPlay?.Invoke();
        foreach (var target in targets)
        {
            var to = target.Object.Position;
            PuzzleProductionGenerator.Instance.GetBasicPieceProductionProduction(_stage).Play(from, to, arg, () =>
            {
                if (TakeBack(target, PuzzleSlotLockType.BasicPieceProduction))
                {
                    arg.OnComplete(target);
                    _stage.StartFallingPieceDecision();
                }
                else
                {
                    // A goal may count on it.
                    Throw(to, 1, arg, getSlotList, null);
                }
            });
        }
    }
}
