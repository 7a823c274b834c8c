namespace Brindlecourt;

/// <summary>A picture of what is ordered.</summary>
public sealed class QuotaEventGoalImage : Behaviour
{
    [FromTemplate] private Image _icon = null!;
    [FromTemplate] private Sprite _bomb = null!;
    [FromTemplate] private Sprite _oneColorEraser = null!;
    [FromTemplate] private Sprite _normalPiece = null!;

    public void UpdateIcon(QuotaEventGoalType goalType) => _icon.Sprite = goalType switch
    {
        QuotaEventGoalType.Bomb => _bomb,
        QuotaEventGoalType.OneColorEraser => _oneColorEraser,
        _ => _normalPiece,
    };
}
