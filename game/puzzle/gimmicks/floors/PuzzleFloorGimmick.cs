namespace Brindlecourt;

/// <summary>The floors under the cells. What happens above wears them down.</summary>
public sealed class PuzzleFloorGimmick(PuzzleStage stage, Action callback) : PuzzleTurnEndProcessor(stage, callback)
{
    public bool IsWorking() => false;

    public override bool ExistProcess() => false;

    public void DamageFloors(PuzzleSlotSet slotSet, IReadOnlyList<Vector2Int> positionList, int damage)
    {
    }

    protected override void PlayProcess() => Finish();
}
