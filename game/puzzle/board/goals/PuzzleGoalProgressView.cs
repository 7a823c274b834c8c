namespace Brindlecourt;

/// <summary>The goals above the board. Whatever counts for one of them flies to its icon.</summary>
public sealed class PuzzleGoalProgressView : Behaviour
{
    [FromTemplate] private PuzzleGoalProgressUISet _progressUiSet = null!;

    public void Init(PuzzleGoalSetting goalSetting) => _progressUiSet.Init(goalSetting);

    public void UpdateText(PuzzleGoalSetting goalSetting) => _progressUiSet.UpdateText(goalSetting);

    /// <inheritdoc cref="PuzzleGoalProgressUISet.GetUIPosition"/>
    public Vector2 GetUIPosition(PuzzleGoalType goalType) => _progressUiSet.GetUIPosition(goalType);

    /// <inheritdoc cref="PuzzleGoalProgressUISet.GetUIPosition"/>
    public Vector2 GetPieceUIPosition(PuzzlePieceInfo pieceInfo) => _progressUiSet.GetPieceUIPosition(pieceInfo);
}
