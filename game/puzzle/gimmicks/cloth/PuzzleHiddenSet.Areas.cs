/*
 * Keeps closed trunks and hands them the objects that lie wholly in their spread, which leave
 * _objectList meanwhile. A trunk that raises Deleted gets new floors laid around it, their cells
 * held in _settingFloorPositionList while they appear. After the last one, the floors join the set
 * and the objects return to play under them.
 */
namespace Brindlecourt;

/// <summary>The trunks that stand on the board, and the cloth that they spread when they open.</summary>
public sealed partial class PuzzleHiddenSet
{
    private readonly List<PuzzleHiddenObjectArea> _hiddenObjectAreaList = [];
    private readonly List<PuzzleHiddenObjectArea> _openedAreaList = [];

    /// <summary>Cells whose new floor is still appearing. It takes no damage yet and covers nothing.</summary>
    private readonly List<Vector2Int> _settingFloorPositionList = [];

    /// <summary>The area takes in the objects that lie wholly where it will spread its cloth.</summary>
    public void AddObjectArea(PuzzleHiddenObjectArea area)
    {
        area.Object.SetParent(ObjectParent);
        _hiddenObjectAreaList.Add(area);
        area.Deleted += OnDeleteHiddenObject;
        // Only objects added before this call are taken in. The loop runs over a copy because it
        // removes from _objectList.
        foreach (var hiddenObject in _objectList.ToList())
        {
            if (PuzzleHiddenObjectArea.IsContainsFloor(area.Position, hiddenObject.FloorPositionList))
            {
                _objectList.Remove(hiddenObject);
                area.AddObject(hiddenObject);
            }
        }
    }

    public List<Vector2Int> GetHiddenObjectAreaPositionList() =>
        [.. _hiddenObjectAreaList.SelectMany(static area => area.TargetSlotPositionList)];

    /// <summary>Offers one hit to each area that is not in the list, and adds those that take it.</summary>
    public void DamageIfNeeded(IReadOnlyList<Vector2Int> positionList, List<PuzzleHiddenObjectArea> damagedAreaList)
    {
        foreach (var area in _hiddenObjectAreaList.ToList())
        {
            // Any stops at the first cell whose hit the area takes, so a blast over several of its
            // cells counts once. Passing the same list on extends that to later calls.
            if (!damagedAreaList.Contains(area) && positionList.Any(area.DamageIfNeeded))
            {
                damagedAreaList.Add(area);
            }
        }
    }

    public void DamageIfNeeded(Vector2Int position, List<PuzzleHiddenObjectArea> damagedAreaList) =>
        DamageIfNeeded([position], damagedAreaList);

    private void OnDeleteHiddenObject(PuzzleHiddenObjectArea area)
    {
        area.Deleted -= OnDeleteHiddenObject;
        _hiddenObjectAreaList.Remove(area);
        _openedAreaList.Add(area);

        var newFloorList = new List<PuzzleHiddenFloor>();
        var callbackSet = new CallbackSet(() => FinishOpening(area, newFloorList));
        // Held until the loop ends, so that the set cannot complete early, and completes even when
        // no floor could be laid.
        var finishBeginning = callbackSet.GetCallback();
        var center = new Vector2(area.Position.X + 0.5f, area.Position.Y + 0.5f);
        foreach (var (position, enduranceValue) in PuzzleHiddenObjectArea.GetFloorPositionAndEnduranceValue(area.Position))
        {
            if (CanLayFloor(position))
            {
                // Rounded down, the distance gives rings: the cell at (+0, +0) is 0.71 away and
                // waits 0 spans, the one at (+2, +0) is 1.58 away and waits 1.
                var distance = MathF.Floor(Vector2.Distance(center, new Vector2(position.X, position.Y)));
                var delay = PuzzleAdjustValue.Instance.AppearHiddenFloorSpan * distance;
                newFloorList.Add(CreateNewHiddenFloor(position, enduranceValue, delay, callbackSet));
            }
        }

        finishBeginning();
    }

    /// <summary>
    /// ExistFloor does not cover floors that are still appearing, hence the second check when two
    /// spreads overlap.
    /// </summary>
    private bool CanLayFloor(Vector2Int position) =>
        !ExistFloor(position) && !_settingFloorPositionList.Contains(position) && CanPutFloor(Stage.SlotSet.GetSlot(position));

    private static bool CanPutFloor(PuzzleSlot? slot) =>
        slot != null
        && (slot.SlotType is PuzzleSlotType.DamageReleaseSlot or PuzzleSlotType.DamageReleasePassThroughSlot
            || PuzzleSlotUtility.CanPutPiece(slot));

    private PuzzleHiddenFloor CreateNewHiddenFloor(
        Vector2Int position, int enduranceValue, float delay, CallbackSet callbackSet)
    {
        var floor = CreateFloor(position, enduranceValue);
        floor.Appear(delay, callbackSet.GetCallback());
        _settingFloorPositionList.Add(position);
        return floor;
    }

    private void FinishOpening(PuzzleHiddenObjectArea area, List<PuzzleHiddenFloor> newFloorList)
    {
        // Floors go first: AddObject looks them up by cell, and an object that found none would
        // never be uncovered.
        foreach (var floor in newFloorList)
        {
            _settingFloorPositionList.Remove(floor.Position);
            AddFloor(floor);
        }

        foreach (var hiddenObject in area.ObjectList)
        {
            hiddenObject.Object.SetActive(true);
            AddObject(hiddenObject, hiddenObject.FloorPositionList);
        }
    }
}
