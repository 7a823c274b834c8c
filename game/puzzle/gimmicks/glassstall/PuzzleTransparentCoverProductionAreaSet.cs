/*
 * Makes one stall for each entry and hands it its cell and the stage; an empty list makes none.
 */
namespace Brindlecourt;

/// <summary>The glass stalls of a board.</summary>
public sealed class PuzzleTransparentCoverProductionAreaSet : PuzzleDamageablePieceSet<PuzzleTransparentCoverProductionArea>
{
    public void Init(PuzzleStage stage, List<PuzzleTransparentCoverProductionAreaInfo> infoList) =>
        infoList.ForEach(info => CreateArea().Init(info, stage));
}
