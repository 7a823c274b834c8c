using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>What lies hidden in a stage, and the floors over it.</summary>
public sealed class PuzzleHiddenSetting
{
    [JsonPropertyName("_hiddenFloorSettingList")]
    public List<PuzzleHiddenFloorSetting> HiddenFloorSettingList { get; init; } = [];

    [JsonPropertyName("_hiddenObjectSettingList")]
    public List<PuzzleHiddenObjectSetting> HiddenObjectSettingList { get; init; } = [];

    [JsonPropertyName("_hiddenSniperObjectSettingList")]
    public List<PuzzleHiddenObjectSetting> HiddenSniperObjectSettingList { get; init; } = [];

    [JsonPropertyName("_hiddenObjectAreaSetting")]
    public PuzzleHiddenObjectAreaSetting HiddenObjectAreaSetting { get; init; } = new();

    public int HiddenObjectNum => HiddenObjectSettingList.Count;

    public int HiddenSniperObjectNum => HiddenSniperObjectSettingList.Count;

    private List<PuzzleHiddenObjectAreaInfo> Areas => HiddenObjectAreaSetting.InfoList;

    public PuzzleHiddenFloorSetting? GetFloorSetting(Vector2Int position) =>
        HiddenFloorSettingList.Find(floor => floor.Position == position);

    /// <summary>Lays a floor in place of the cell's old one.</summary>
    /// <param name="shouldAdd">Whether the same floor a second time stays; otherwise it goes.</param>
    public void ChangeHiddenFloorSetting(Vector2Int position, int enduranceValue, bool shouldAdd)
    {
        var isSame = GetFloorSetting(position)?.EnduranceValue == enduranceValue;
        HiddenFloorSettingList.RemoveAll(floor => floor.Position == position);
        if (shouldAdd || !isSame)
        {
            HiddenFloorSettingList.Add(new() { Position = position, EnduranceValue = enduranceValue });
        }
    }

    /// <summary>Hides an object, or takes away those that lie in its place.</summary>
    public void ChangeHiddenObjectSetting(Vector2Int position, int sizeNo, DirectionType directionType) =>
        ChangeObjectSetting(HiddenObjectSettingList, new() { Position = position, SizeNo = sizeNo, DirectionType = directionType });

    /// <inheritdoc cref="ChangeHiddenObjectSetting"/>
    public void ChangeHiddenSniperObjectObjectSetting(Vector2Int position, int sizeNo, DirectionType directionType) =>
        ChangeObjectSetting(HiddenSniperObjectSettingList, new() { Position = position, SizeNo = sizeNo, DirectionType = directionType });

    /// <summary>Whether a closed hidden-object area lies over the cell.</summary>
    public bool IsAreaTargetSlotPosition(Vector2Int position) =>
        Areas.Exists(info => info.GetTargetSlotPositionList().Contains(position));

    /// <summary>Whether each area has an object for the floors that it will lay.</summary>
    public bool ExistsObjectUnderArea() => Areas.All(area => HiddenObjectSettingList.Exists(hidden => IsUnder(hidden, area)));

    /// <summary>Whether a floor lies where an area will lay one. What an area keeps would count on that floor too early.</summary>
    public bool ExistsFloorUnderArea() => Areas.Exists(area => HiddenFloorSettingList.Exists(
        floor => PuzzleHiddenObjectArea.IsContainsFloor(area.Position, [floor.Position])));

    /// <summary>Whether two areas would lay floors over the same object.</summary>
    public bool IsDuplicateObjectUnderArea() =>
        HiddenObjectSettingList.Exists(hidden => Areas.Count(area => IsUnder(hidden, area)) > 1);

    /// <summary>Whether floors lie over every object, or will when its area opens.</summary>
    public bool IsCompletelyHidden() =>
        HiddenObjectSettingList.TrueForAll(hidden => IsCovered(hidden)
            || Areas.Exists(area => PuzzleHiddenObjectArea.IsContainsFloor(area.Position, hidden.GetFloorPositionList())))
        && HiddenSniperObjectSettingList.TrueForAll(IsCovered);

    private void ChangeObjectSetting(List<PuzzleHiddenObjectSetting> settingList, PuzzleHiddenObjectSetting setting)
    {
        if (!RemoveOverlapObjectSetting(setting))
        {
            settingList.Add(setting);
        }
    }

    private bool RemoveOverlapObjectSetting(PuzzleHiddenObjectSetting setting)
    {
        var positions = setting.GetFloorPositionList();
        return HiddenObjectSettingList.RemoveAll(IsOverlap) + HiddenSniperObjectSettingList.RemoveAll(IsOverlap) > 0;

        bool IsOverlap(PuzzleHiddenObjectSetting other) => other.GetFloorPositionList().Exists(positions.Contains);
    }

    private static bool IsUnder(PuzzleHiddenObjectSetting hidden, PuzzleHiddenObjectAreaInfo area) =>
        hidden.GetFloorPositionList().Exists(position => PuzzleHiddenObjectArea.IsContainsFloor(area.Position, [position]));

    private bool IsCovered(PuzzleHiddenObjectSetting hidden) =>
        hidden.GetFloorPositionList().TrueForAll(position => GetFloorSetting(position) != null);
}
