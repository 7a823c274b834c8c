namespace Brindlecourt;

/// <summary>What lies hidden in a stage, and the floors over it.</summary>
public sealed class PuzzleHiddenSetting
{
    private List<PuzzleHiddenFloorSetting> _hiddenFloorSettingList = [];
    private List<PuzzleHiddenObjectSetting> _hiddenObjectSettingList = [];
    private List<PuzzleHiddenObjectSetting> _hiddenSniperObjectSettingList = [];
    private PuzzleHiddenObjectAreaSetting _hiddenObjectAreaSetting = new();

    public List<PuzzleHiddenFloorSetting> HiddenFloorSettingList => _hiddenFloorSettingList;

    public List<PuzzleHiddenObjectSetting> HiddenObjectSettingList => _hiddenObjectSettingList;

    public List<PuzzleHiddenObjectSetting> HiddenSniperObjectSettingList => _hiddenSniperObjectSettingList;

    public PuzzleHiddenObjectAreaSetting HiddenObjectAreaSetting => _hiddenObjectAreaSetting;

    public int HiddenObjectNum => _hiddenObjectSettingList.Count;

    public int HiddenSniperObjectNum => _hiddenSniperObjectSettingList.Count;

    /// <summary>Whether a closed hidden-object area lies over the cell.</summary>
    public bool IsAreaTargetSlotPosition(Vector2Int position) =>
        _hiddenObjectAreaSetting.InfoList.Exists(info => info.GetTargetSlotPositionList().Contains(position));
}
