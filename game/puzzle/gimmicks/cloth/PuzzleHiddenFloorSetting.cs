using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>A floor that hides what lies under it until it is worn down.</summary>
public sealed class PuzzleHiddenFloorSetting
{
    [JsonPropertyName("_position")] public Vector2Int Position { get; init; }

    /// <summary>1 to 3 hits.</summary>
    [JsonPropertyName("_enduranceValue")] public int EnduranceValue { get; init; }
}
