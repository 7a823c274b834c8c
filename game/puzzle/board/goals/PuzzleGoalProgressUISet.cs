namespace Brindlecourt;

/// <summary>The goals with what is still to do.</summary>
public sealed class PuzzleGoalProgressUISet : PuzzleGoalUISet<PuzzleGoalProgressUI>
{
    public void UpdateText(PuzzleGoalSetting goalSetting)
    {
        for (var i = 0; i < UIList.Count; i++)
        {
            UIList[i].UpdateText(goalSetting.InfoList[i]);
        }
    }

    /// <summary>Where flights to the first goal of the kind end; the middle of the world when there is none.</summary>
    public Vector2 GetUIPosition(PuzzleGoalType goalType) => GetPosition(UIList.FirstOrDefault(ui => ui.IsTarget(goalType)));

    /// <inheritdoc cref="GetUIPosition"/>
    public Vector2 GetPieceUIPosition(PuzzlePieceInfo pieceInfo) => GetPosition(UIList.FirstOrDefault(ui => ui.IsTarget(pieceInfo)));

    private static Vector2 GetPosition(PuzzleGoalProgressUI? ui) => ui?.Object.Position ?? Vector2.Zero;
}
