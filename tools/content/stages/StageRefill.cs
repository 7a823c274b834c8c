namespace Brindlecourt.Content;

/// <summary>Follows the pieces that fall in at the top of a stage to every cell that they can reach.</summary>
internal sealed class StageRefill(PuzzleStageSetting stage)
{
    private readonly HashSet<Vector2Int> _reached = [];

    /// <summary>Now, or once the cell is open.</summary>
    public static bool HoldsPieces(PuzzleSlotInfo info) =>
        PuzzleSlotUtility.CanPutPiece(info) || info.SlotType == PuzzleSlotType.DamageReleasePassThroughSlot;

    /// <summary>By a flowerpot, a cushion, a teapot or a glass stall. What rides a belt makes room again.</summary>
    public bool IsTakenForGood(Vector2Int cell) =>
        stage.TransparentCoverProductionAreaSetting.InfoList.Exists(stall => stall.Position == cell)
        || (stage.SlotSetting.GetSlotInfo(cell) is { RelatedPosition.X: < 0, PieceInfoSet.InfoList: [var piece, ..] }
            && PuzzlePieceKind.Of(piece.PieceType).Motion == PuzzlePieceMotion.StaysForGood);

    /// <summary>Cells that stay empty for good once they are cleared.</summary>
    public List<Vector2Int> FindDryCells()
    {
        var cells = stage.SlotSetting.InfoList.FindAll(info => PuzzleSlotUtility.CanPassPiece(info.SlotType) && !IsTakenForGood(info.Position));

        // A warp can lead back up, so one round is not always enough.
        while (cells.RemoveAll(info => IsFed(info.Position) && _reached.Add(info.Position)) > 0)
        {
        }

        return [.. cells.Where(HoldsPieces).Select(info => info.Position)];
    }

    private bool IsFed(Vector2Int cell)
    {
        var above = cell with { Y = cell.Y + 1 };
        var spawn = stage.PieceSpawnSetting;
        return spawn.PositionList.Contains(above)
            || spawn.UniqueSpawnInfoList.Exists(info => info.PositionList.Contains(above))
            || CanFall(above, cell)
            || CanSlide(above with { X = cell.X - 1 }, cell)
            || CanSlide(above with { X = cell.X + 1 }, cell)
            || (stage.WarpSetting.GetInfoFromExit(cell) is { EntrancePosition: var entrance } && _reached.Contains(entrance));
    }

    private bool CanFall(Vector2Int from, Vector2Int to) => _reached.Contains(from) && !stage.MoatSetting.ExistMoat(from, to);

    /// <summary>Only from cells in which a piece can come to rest.</summary>
    private bool CanSlide(Vector2Int from, Vector2Int to) =>
        CanFall(from, to) && HoldsPieces(stage.SlotSetting.GetSlotInfo(from)!);
}
