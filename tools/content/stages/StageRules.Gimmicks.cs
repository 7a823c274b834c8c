/*
 * Turns contradictions between the pieces, areas and goals of a stage into sentences of advice,
 * and gathers the colours that its goals, areas and pieces ask for. Check runs CheckGimmicks and
 * hands it the StageSupply it has built, while CheckColors compares the wanted colours with those
 * that fall in. CheckGimmicks is an iterator, so a test runs only when the caller asks for the
 * next sentence. No test needs the result of another. Several of them search through the local
 * Find, which joins the wrong cells of one test into one sentence.
 */
namespace Brindlecourt.Content;

/// <summary>What single things on the board need.</summary>
internal static partial class StageRules
{
    /// <summary>What has to lie open, and what it would never do otherwise.</summary>
    private static readonly (PuzzlePieceType Kind, string Deed)[] OpenKinds =
    [
        (PuzzlePieceType.SwitchingQuotaPiece, "flip"),
        (PuzzlePieceType.TogetherDisappearPiece, "go with the others"),
        (PuzzlePieceType.OneDirectionEraserPiece, "sweep"),
    ];

    /// <summary>What can only be won or opened with a certain colour.</summary>
    private static IEnumerable<(string Thing, MatchingPuzzlePieceType Color)> GetWantedColors(PuzzleStageSetting stage) =>
    [
        .. stage.GoalSetting.GetMatchingPieceTypeList().Select(color => ("A goal", color)),
        .. stage.ConditionReleaseAreaSetting.InfoList.Select(info => ("A conditionreleasearea", info.TargetPieceType)),
        .. stage.AllPieceEraserAreaSetting.InfoList.SelectMany(info => PuzzleColorRing.GetColors(info.ColorNum))
            .Select(color => ("An alleraserarea", color)),
        .. stage.SlotSetting.InfoList.SelectMany(info => info.PieceInfoSet.InfoList).SelectMany(GetWantedColors),
    ];

    /// <summary>
    /// Called for each piece of each stack, covered ones too. A ColorErasePiece carries no single
    /// colour here: its EnduranceValue goes to PuzzleColorRing, which can give several. A kind that
    /// is not listed wants no colour, so a new coloured kind needs an arm of its own.
    /// </summary>
    private static IEnumerable<(string Thing, MatchingPuzzlePieceType Color)> GetWantedColors(PuzzlePieceInfo piece) => piece.PieceType switch
    {
        PuzzlePieceType.ColorErasePiece => PuzzleColorRing.GetColors(piece.EnduranceValue).Select(static color => ("A colorerase", color)),
        PuzzlePieceType.ColorPackingPiece => [("A colorpacking", piece.MatchingPieceType)],
        PuzzlePieceType.TimeLimitPiece => [("A timelimit", piece.MatchingPieceType)],
        PuzzlePieceType.OneDirectionEraserPiece => [("A onedirectioneraser", piece.MatchingPieceType)],
        _ => [],
    };

    private static IEnumerable<string> CheckGimmicks(PuzzleStageSetting stage, StageSupply supply)
    {
        var slots = stage.SlotSetting;
        // A negative RelatedPosition.X means that the cell is linked to no other, which only
        // matters for these three slot types.
        if (Find(info => info.RelatedPosition.X < 0 && info.SlotType is PuzzleSlotType.BeltConveyor
            or PuzzleSlotType.TransparentBeltConveyor or PuzzleSlotType.TransparentDamageReleaseSlot) is { } loose)
        {
            yield return $"No closed loop runs through {loose}. Name all its cells in one line: beltconveyor b2-h2-h5-b5-b2";
        }

        foreach (var (kind, deed) in OpenKinds)
        {
            // The pattern needs two entries or more with the kind in the first place, which is the
            // bottom of the stack. A SwitchingQuotaPiece alone in its cell passes; one with a
            // block listed after it is reported.
            if (Find(info => info.PieceInfoSet.InfoList is [{ PieceType: var covered }, _, ..] && covered == kind) is { } cells)
            {
                yield return $"The {kind} at {cells} lies under a block, and would never {deed}.";
            }
        }

        // Here the top piece counts, since one that lies deeper is the business of the test
        // before.
        if (Find(info => info.PieceInfoSet.TopPieceType == PuzzlePieceType.OneDirectionEraserPiece
            && (stage.ConditionReleaseAreaSetting.InRange(info.Position) || stage.AllPieceEraserAreaSetting.InRange(info.Position))) is { } shut)
        {
            yield return $"The onedirectioneraser at {shut} would sweep its way out of a closed area.";
        }

        // Suitcases on the board, those still to come from areas and those that keep falling in
        // all need a way out, so either answer is enough.
        var hasSuitcases = supply.Count(PuzzleGoalType.FallingQuotaPiece) > 0 || supply.IsEndless(PuzzleGoalType.FallingQuotaPiece);
        if (hasSuitcases && slots.FallingQuotaPieceGoalPositionList.Count == 0)
        {
            yield return "A fallingquota needs cells at which it leaves the board: fallingquotagoal a1-i1";
        }

        // Goal cells and the cells where balloons rise share one rule, and Union names a cell only
        // once if it is both. A position without a slot fails as well. A slot that opens later
        // passes, because HoldsPieces allows for it.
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
            // Said once for each such goal, and only while new balloons keep rising. A kind that
            // keeps falling in is spared, because a lost piece is replaced.
            yield return $"A new balloon can push the {goal.GoalType} off the board uncounted. Let more fall in, or ask for something else.";
        }

        // Counting the balloons on the board would not do: one that floats away unpopped could
        // leave the goal out of reach.
        if (stage.GoalSetting.InfoList.Exists(static goal => goal.GoalType == PuzzleGoalType.RisingPiece) && !supply.IsEndless(PuzzleGoalType.RisingPiece))
        {
            yield return "A balloon that reaches the top is lost. As a goal, it needs new ones: rising a1-i1 max 4";
        }

        // Both halves are needed for the endless chain: surprises that keep falling in, and an
        // eraser among their contents with a ratio above 0. An entry with ratio 0 is never drawn
        // and does no harm.
        if (supply.IsEndless(PuzzleGoalType.InclusionPiece) && stage.InclusionPieceContentsSetting.InfoList.Exists(
            static info => info.ContentsType == PuzzleInclusionPieceContentsType.OneColorEraser && info.Ratio > 0f))
        {
            yield return "Erasers would bring more surprises, and these more erasers: the fireworks after the clear would never end.";
        }

        // The reverse, a goal without such an area, is left to the comparison with the supply in
        // Check.
        if (stage.TransparentCoverProductionAreaSetting.InfoList.Count > 0
            && !stage.GoalSetting.InfoList.Exists(goal => goal.GoalType == PuzzleGoalType.TransparentCoverSlot))
        {
            yield return "A transparentcoverproductionarea makes nothing without its goal: goals transparentcover 12";
        }

        // Gives null instead of an empty text when no cell is wrong, so that the callers' "is { }"
        // both tests for a fault and names the cells.
        string? Find(Predicate<PuzzleSlotInfo> isWrong) =>
            slots.InfoList.FindAll(isWrong) is { Count: > 0 } wrong ? StageItem.Names(wrong.Select(info => info.Position)) : null;
    }
}
