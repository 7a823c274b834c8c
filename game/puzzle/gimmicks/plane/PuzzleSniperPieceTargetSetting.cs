namespace Brindlecourt;

/// <summary>The priorities of planes that start from a cell. They do not know what lies under the cloth.</summary>
public sealed class PuzzleSniperPieceTargetSetting : PuzzleSniperGimmickTargetSetting
{
    [FromTemplate] private int _hiddenFloorPriority = 10;

    public override float GetHiddenFloorPriority(PuzzleFloorGimmick floorGimmick, Vector2Int position) =>
        (float)_hiddenFloorPriority / floorGimmick.GetHiddenFloorNum();
}
