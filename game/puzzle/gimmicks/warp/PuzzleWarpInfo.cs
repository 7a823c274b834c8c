using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>A piece that falls onto the entrance goes on below the exit.</summary>
public sealed class PuzzleWarpInfo
{
    [JsonPropertyName("_entrancePosition")] public Vector2Int EntrancePosition { get; init; }
    [JsonPropertyName("_exitPosition")] public Vector2Int ExitPosition { get; init; }
}
