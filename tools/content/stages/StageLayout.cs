namespace Brindlecourt.Content;

/// <summary>
/// Reads what stands or lies on several cells of the picture. The stage's own operations would only take away what is in the
/// way, so each thing claims its cells here first.
/// </summary>
internal sealed class StageLayout(PuzzleStageSetting stage)
{
    private const int OpenDrawer = 3;

    /// <summary>The cells under areas and loops.</summary>
    private readonly HashSet<Vector2Int> _taken = [];

    /// <summary>The cells over something lost.</summary>
    private readonly HashSet<Vector2Int> _hiding = [];

    private PuzzleSlotSetting Slots => stage.SlotSetting;

    public void ReadBelt(StageItem item) => ReadLoop(item, PuzzleSlotType.BeltConveyor, PuzzleSlotType.TransparentBeltConveyor);

    public void ReadDrawers(StageItem item) =>
        ReadLoop(item, PuzzleSlotType.DamageReleaseSlot, PuzzleSlotType.TransparentDamageReleaseSlot);

    public void ReadHiddenObject(StageItem item) => ReadHidden(item, stage.HiddenSetting.ChangeHiddenObjectSetting);

    public void ReadHiddenSniperObject(StageItem item) => ReadHidden(item, stage.HiddenSetting.ChangeHiddenSniperObjectObjectSetting);

    /// <summary>"c4 2": a trunk that starts at its second step.</summary>
    public void ReadHiddenObjectArea(StageItem item)
    {
        var position = ClaimSquare(item);
        stage.HiddenSetting.HiddenObjectAreaSetting.ChangeInfo(position, item.IsAtEnd ? 1 : item.Number(1, 3));
        Slots.Clear(CellBlock.Square(position));
    }

    /// <summary>"c4 e6 red 12": a fence from the lower left cell to the upper right one.</summary>
    public void ReadConditionReleaseArea(StageItem item)
    {
        var (min, max) = (item.Cell(), item.Cell());
        if (CellBlock.Between(min, max) is not { Count: > 0 } cells)
        {
            throw new FormatException("Name the lower left cell first, and then the upper right one.");
        }

        Claim(cells, isSolid: false);
        stage.ConditionReleaseAreaSetting.CreateNewInfo(min, max, item.Kind<MatchingPuzzlePieceType>(), item.Number(1, 99));
    }

    /// <summary>"c4 5": a sun box of five colours.</summary>
    public void ReadAllEraserArea(StageItem item) => stage.AllPieceEraserAreaSetting.ChangeInfo(
        ClaimSquare(item), (PuzzleAllPieceEraserArea.ColorsType)item.OneOf("4", "5", "6"));

    /// <summary>"c4 1": a wardrobe that has had one of its three hits.</summary>
    public void ReadFallingQuotaPieceArea(StageItem item) =>
        stage.FallingQuotaPieceAreaSetting.ChangeInfo(ClaimSquare(item), item.IsAtEnd ? 0 : item.Number(0, 2), Slots);

    /// <summary>"c4-c7-e7": a scarf from its head to its tail.</summary>
    public void ReadConnectionArea(StageItem item)
    {
        // Made here in one piece: cell by cell it would join a scarf that ends beside it.
        var scarf = new PuzzleConnectionAreaInfo();
        foreach (var cell in item.Cells())
        {
            scarf.Positions.Add(scarf.IsAdjacent(cell) ? cell : throw new FormatException($"There is a gap before {StageItem.Name(cell)}."));
        }

        Claim(scarf.Positions, isSolid: true);
        Slots.Clear(scarf.Positions);
        stage.ConnectionAreaSetting.AreaInfos.Add(scarf);
    }

    /// <summary>"c4 3 2": a ribbon box that throws three times, and ribbons that take two hits.</summary>
    public void ReadSealedPieceProductionArea(StageItem item)
    {
        var (position, endurance) = (ClaimSquare(item), item.Number(1, 3));
        stage.SealedPieceProductionAreaSetting.ChangeInfo(Slots, position, item.IsAtEnd ? 1 : item.Number(1, 3), endurance);
    }

    public void ReadTransparentCoverProductionArea(StageItem item)
    {
        var position = item.Cell();
        Claim([position], isSolid: true);
        stage.TransparentCoverProductionAreaSetting.ChangeInfo(Slots, position);
    }

    /// <summary>"b2-h2-h5-b5-b2": each cell moves to the next, and the last one to the first. Where the picture has no cell, a gap travels.</summary>
    private void ReadLoop(StageItem item, PuzzleSlotType kind, PuzzleSlotType gapKind)
    {
        var cells = item.Cells();
        if (cells[^1] == cells[0])
        {
            cells.RemoveAt(cells.Count - 1);
        }

        if (cells.Count < 2)
        {
            throw new FormatException("A loop takes two cells or more.");
        }

        foreach (var (no, cell) in cells.Index())
        {
            var info = Slots.GetSlotInfo(cell);
            if (info == null || !(info.SlotType is PuzzleSlotType.Normal or PuzzleSlotType.NotPut || info.SlotType == kind))
            {
                throw new FormatException($"{StageItem.Name(cell)} cannot be a {kind}: it is {info?.SlotType.ToString() ?? "off the board"}.");
            }

            Take(cell);
            info.IntValue = info.SlotType == PuzzleSlotType.Normal && kind == PuzzleSlotType.DamageReleaseSlot ? OpenDrawer : info.IntValue;
            info.SlotType = info.SlotType == PuzzleSlotType.NotPut ? gapKind : kind;
            info.RelatedPosition = cells[(no + 1) % cells.Count];
        }
    }

    /// <summary>"c4 top 2x4": a thing of that size begins in the cell, and its long side runs up.</summary>
    private void ReadHidden(StageItem item, Action<Vector2Int, int, DirectionType> hide)
    {
        var hidden = new PuzzleHiddenObjectSetting
        {
            Position = item.Cell(),
            DirectionType = item.Kind<DirectionType>(),
            SizeNo = item.OneOf("1x2", "2x4", "3x5"),
        };
        if (hidden.GetFloorPositionList().FindAll(cell => !_hiding.Add(cell)) is { Count: > 0 } shared)
        {
            throw new FormatException($"Something else is hidden at {StageItem.Names(shared)}.");
        }

        hide(hidden.Position, hidden.SizeNo, hidden.DirectionType);
    }

    private Vector2Int ClaimSquare(StageItem item)
    {
        var position = item.Cell();
        Claim(CellBlock.Square(position), isSolid: true);
        return position;
    }

    /// <param name="isSolid">Whether it needs ordinary cells; a fence can stand around any that stay in their place.</param>
    private void Claim(List<Vector2Int> cells, bool isSolid)
    {
        foreach (var cell in cells)
        {
            var kind = Slots.GetSlotInfo(cell)?.SlotType ?? PuzzleSlotType.NotPut;
            if (kind == PuzzleSlotType.NotPut)
            {
                throw new FormatException($"The area leaves the board at {StageItem.Name(cell)}.");
            }

            if (isSolid ? kind != PuzzleSlotType.Normal : kind is PuzzleSlotType.BeltConveyor or PuzzleSlotType.DamageReleaseSlot)
            {
                throw new FormatException($"The area cannot stand on the {kind} at {StageItem.Name(cell)}.");
            }

            Take(cell);
        }
    }

    private void Take(Vector2Int cell)
    {
        if (!_taken.Add(cell))
        {
            throw new FormatException($"{StageItem.Name(cell)} is taken already. Areas and loops do not overlap.");
        }
    }
}
