namespace Brindlecourt;

/// <summary>What the inclusion pieces of a stage may hold.</summary>
public sealed class PuzzleInclusionPieceContentsSetting
{
    private List<PuzzleInclusionPieceContentsInfo> _infoList = [new()];

    public List<PuzzleInclusionPieceContentsInfo> InfoList => _infoList;
}
