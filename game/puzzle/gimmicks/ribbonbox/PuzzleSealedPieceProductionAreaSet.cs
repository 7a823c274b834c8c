/*
 * Turns each ribbon box entry of the stage into an area and sets it up at once.
 */
namespace Brindlecourt;

/// <summary>The ribbon boxes of a board.</summary>
public sealed class PuzzleSealedPieceProductionAreaSet : PuzzleDamageablePieceSet<PuzzleSealedPieceProductionArea>
{
    public void Init(PuzzleStage stage, List<PuzzleSealedPieceProductionAreaInfo> infoList) =>
        infoList.ForEach(info => CreateArea().Init(info, stage));
}
