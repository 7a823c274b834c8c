/*
 * Creates one wardrobe for each stored info and initialises it with that info and the stage.
 */
namespace Brindlecourt;

/// <summary>The wardrobes of a board.</summary>
public sealed class PuzzleFallingQuotaPieceAreaSet : PuzzleDamageablePieceSet<PuzzleFallingQuotaPieceArea>
{
    public void Init(PuzzleStage stage, List<PuzzleFallingQuotaPieceAreaInfo> areaInfos) =>
        areaInfos.ForEach(info => CreateArea().Init(info, stage));
}
