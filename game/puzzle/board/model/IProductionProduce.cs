namespace Brindlecourt;

/// <summary>Something on the board that throws new pieces or covers onto other cells.</summary>
public interface IProductionProduce
{
    /// <summary>The most that fly at once.</summary>
    int ProductionNum { get; }

    Sprite? FlyingSprite { get; }

    PuzzleParticleType ParticleOnPlay { get; }

    PuzzleParticleType ParticleOnArriveAt { get; }

    /// <summary>How many the goals still ask for.</summary>
    int GetRemainGoalCount(PuzzleGoalPresenter goalPresenter);

    /// <summary>How many are on the board already.</summary>
    int GetCurrentCount(PuzzleSlotSet slotSet);

    /// <summary>The cells where one may land.</summary>
    List<PuzzleSlot> GetSlotList(PuzzleSlotSet slotSet);

    void OnPlay();

    void OnArriveAt(PuzzleSlot slot);

    /// <param name="isArchieved">Whether no more are wanted.</param>
    void OnCompleteAll(bool isArchieved);
}
