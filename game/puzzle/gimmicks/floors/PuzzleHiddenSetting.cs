/*
 * Groups the JSON data of a stage's hidden floors, its two separate lists of hidden objects and
 * its closed areas. Counts and the cell test are worked out from the lists at each call, so they
 * follow any change. The test compares the cell with those that each area lists, so an area
 * without a place matches nothing.
 */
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

    /// <summary>Whether a closed hidden-object area lies over the cell.</summary>
    public bool IsAreaTargetSlotPosition(Vector2Int position) =>
        HiddenObjectAreaSetting.InfoList.Exists(info => info.GetTargetSlotPositionList().Contains(position));
}
