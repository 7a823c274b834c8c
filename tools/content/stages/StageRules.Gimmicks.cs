namespace Brindlecourt.Content;

/// <summary>What single things on the board need.</summary>
internal static partial class StageRules
{
    /// <summary>What can only be won or opened with a certain colour.</summary>
    private static IEnumerable<(string Thing, MatchingPuzzlePieceType Color)> GetWantedColors(PuzzleStageSetting stage) =>
    [
        .. stage.GoalSetting.GetMatchingPieceTypeList().Select(color => ("A goal", color)),
        .. stage.ConditionReleaseAreaSetting.InfoList.Select(info => ("A conditionreleasearea", info.TargetPieceType)),
        .. stage.AllPieceEraserAreaSetting.InfoList.SelectMany(info => PuzzleColorRing.GetColors(info.ColorNum))
            .Select(color => ("An alleraserarea", color)),
    ];

    private static IEnumerable<string> CheckGimmicks(PuzzleStageSetting stage, StageSupply supply)
    {
        var slots = stage.SlotSetting;
        if (Find(info => info.RelatedPosition.X < 0 && info.SlotType is PuzzleSlotType.BeltConveyor
            or PuzzleSlotType.TransparentBeltConveyor or PuzzleSlotType.TransparentDamageReleaseSlot) is { } loose)
        {
            yield return $"No closed loop runs through {loose}. Name all its cells in one line: beltconveyor b2-h2-h5-b5-b2";
        }

        if (Find(info => info.PieceInfoSet.InfoList is [{ PieceType: PuzzlePieceType.SwitchingQuotaPiece }, _, ..]) is { } covered)
        {
            yield return $"The switchingquota at {covered} lies under a block, and would never flip.";
        }

        if (Find(info => info.PieceInfoSet.TopPieceType == PuzzlePieceType.OneDirectionEraserPiece
            && (stage.ConditionReleaseAreaSetting.InRange(info.Position) || stage.AllPieceEraserAreaSetting.InRange(info.Position))) is { } shut)
        {
            yield return $"The onedirectioneraser at {shut} would sweep its way out of a closed area.";
        }

        var hasSuitcases = supply.Count(PuzzleGoalType.FallingQuotaPiece) > 0 || supply.IsEndless(PuzzleGoalType.FallingQuotaPiece);
        if (hasSuitcases && slots.FallingQuotaPieceGoalPositionList.Count == 0)
        {
            yield return "A fallingquota needs cells at which it leaves the board: fallingquotagoal a1-i1";
        }

        if (slots.FallingQuotaPieceGoalPositionList.Union(stage.PieceSpawnSetting.RisingPieceSpwanPositionList)
            .Where(cell => slots.GetSlotInfo(cell) is not { } info || !StageRefill.HoldsPieces(info)).ToList() is { Count: > 0 } marks)
        {
            yield return $"No piece can lie at {StageItem.Names(marks)}, so none can leave or rise there.";
        }

        if (Find(info => info.PieceInfoSet.TopPieceType == PuzzlePieceType.FallingQuotaPiece
            && slots.FallingQuotaPieceGoalPositionList.Contains(info.Position)) is { } arrived)
        {
            yield return $"The fallingquota at {arrived} lies on its goal already, and would wait there until it is moved.";
        }

        // Anywhere on the board: crates can be swapped, and a rising balloon pulls a ribbon down.
        foreach (var goal in stage.GoalSetting.InfoList.Where(goal => goal.GoalType is PuzzleGoalType.SealedPiece or PuzzleGoalType.ObstaclePiece
            && supply.IsEndless(PuzzleGoalType.RisingPiece) && !supply.IsEndless(goal.GoalType)))
        {
            yield return $"A new balloon can push the {goal.GoalType} off the board uncounted. Let more fall in, or ask for something else.";
        }

        if (stage.TransparentCoverProductionAreaSetting.InfoList.Count > 0
            && !stage.GoalSetting.InfoList.Exists(goal => goal.GoalType == PuzzleGoalType.TransparentCoverSlot))
        {
            yield return "A transparentcoverproductionarea makes nothing without its goal: goals transparentcover 12";
        }

        string? Find(Predicate<PuzzleSlotInfo> isWrong) =>
            slots.InfoList.FindAll(isWrong) is { Count: > 0 } wrong ? StageItem.Names(wrong.Select(info => info.Position)) : null;
    }
}
