namespace Brindlecourt;

/// <summary>The falling-quota areas of a stage.</summary>
public sealed class PuzzleFallingQuotaPieceAreaSetting
{
    private List<PuzzleFallingQuotaPieceAreaInfo> _areaInfos = [];

    public List<PuzzleFallingQuotaPieceAreaInfo> AreaInfos => _areaInfos;

    public bool IsContains(Vector2Int position) => _areaInfos.Exists(info =>
        position.X - info.Position.X is 0 or 1 && position.Y - info.Position.Y is 0 or 1);
}
