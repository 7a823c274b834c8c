namespace Brindlecourt;

/// <summary>The priorities of lost planes, which come from under the cloth and know what else lies there.</summary>
public sealed class PuzzleHiddenSniperObjectTargetSetting : PuzzleSniperGimmickTargetSetting
{
    [FromTemplate] private int _emptyHiddenFloorPriority = 10;

    // These two are shared as whole numbers: less than there are floors gives each of them nothing.
    [FromTemplate] private int _hiddenObjectFloorPriority = 10;
    [FromTemplate] private int _hiddenSniperObjectFloorPriority = 10;

    public override float GetHiddenFloorPriority(PuzzleFloorGimmick floorGimmick, Vector2Int position)
    {
        var overObjects = floorGimmick.GetHiddenObjectFloorPositionList();
        if (overObjects.Contains(position))
        {
            return _hiddenObjectFloorPriority / overObjects.Count;
        }

        var overSniperObjects = floorGimmick.GetHiddenSniperObjectFloorPositionList();
        return overSniperObjects.Contains(position)
            ? _hiddenSniperObjectFloorPriority / overSniperObjects.Count
            : (float)_emptyHiddenFloorPriority / (floorGimmick.GetHiddenFloorNum() - overObjects.Count - overSniperObjects.Count);
    }
}
