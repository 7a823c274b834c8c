namespace Brindlecourt;

/// <summary>What this play has made for the order, and would not deliver.</summary>
public sealed class PuzzleGiveUpConfirmQuotaEventItem : Behaviour
{
    [FromTemplate] private QuotaEventGoalImage _icon = null!;
    [FromTemplate] private Label _count = null!;

    public void UpdateItem(QuotaEventGoalType goalType, int count)
    {
        _icon.UpdateIcon(goalType);
        _count.Text = $"{count}";
    }
}
