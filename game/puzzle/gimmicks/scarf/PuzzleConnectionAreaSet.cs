/*
 * Makes one scarf for each chain in the stage data and lays it out at once.
 */
namespace Brindlecourt;

/// <summary>The scarves of a board.</summary>
public sealed class PuzzleConnectionAreaSet : PuzzleDamageablePieceSet<PuzzleConnectionArea>
{
    public void Init(PuzzleStage stage, List<PuzzleConnectionAreaInfo> areaInfos) =>
        areaInfos.ForEach(info => CreateArea().Init(info, stage));
}
