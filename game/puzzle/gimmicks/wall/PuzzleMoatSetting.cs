using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The walls of a stage, which neither swaps nor falling pieces cross.</summary>
public sealed class PuzzleMoatSetting
{
    [JsonPropertyName("_infoList")] public List<PuzzleMoatInfo> InfoList { get; init; } = [];

    public void AddInfo(PuzzleMoatInfo info) => InfoList.Add(info);

    public bool RemoveInfoIfneeded(Vector2Int slotPositionA, Vector2Int slotPositionB) =>
        InfoList.RemoveAll(info => info.EqualPosition(slotPositionA, slotPositionB)) > 0;

    /// <summary>Whether two neighbours are separated: diagonal ones only when both ways round the corner are cut.</summary>
    public bool ExistMoat(Vector2Int slotPositionA, Vector2Int slotPositionB)
    {
        if (InfoList.Count == 0)
        {
            return false;
        }

        var columns = Math.Abs(slotPositionA.X - slotPositionB.X);
        var rows = Math.Abs(slotPositionA.Y - slotPositionB.Y);
        if (columns == 1 && rows == 1)
        {
            return IsCut(slotPositionA, new Vector2Int(slotPositionB.X, slotPositionA.Y), slotPositionB)
                && IsCut(slotPositionA, new Vector2Int(slotPositionA.X, slotPositionB.Y), slotPositionB);
        }

        return columns + rows < 2 && IsWall(slotPositionA, slotPositionB);
    }

    /// <summary>Whether a wall lies across the column somewhere from the cell up to that row.</summary>
    public bool ExistOnMoat(Vector2Int targetPosition, int maxY)
    {
        for (var lower = targetPosition; lower.Y < maxY; lower = lower with { Y = lower.Y + 1 })
        {
            if (IsWall(lower, lower with { Y = lower.Y + 1 }))
            {
                return true;
            }
        }

        return false;
    }

    private bool IsCut(Vector2Int from, Vector2Int corner, Vector2Int to) => IsWall(from, corner) || IsWall(corner, to);

    private bool IsWall(Vector2Int slotPositionA, Vector2Int slotPositionB)
    {
        foreach (var info in InfoList)
        {
            if (info.EqualPosition(slotPositionA, slotPositionB))
            {
                return true;
            }
        }

        return false;
    }
}
