using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>A block of two by two cells that each hit brings closer to releasing falling-quota pieces.</summary>
public sealed class PuzzleFallingQuotaPieceAreaInfo
{
    /// <summary>The lower left cell.</summary>
    [JsonPropertyName("_position")] public Vector2Int Position { get; init; }

    /// <summary>From 0 to 3, where it opens.</summary>
    [JsonPropertyName("_progress")] public int Progress { get; init; }
}
