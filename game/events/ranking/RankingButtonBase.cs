namespace Brindlecourt;

/// <summary>The button of a ranking at home, with the place that the player had when they last looked.</summary>
public abstract class RankingButtonBase : TimerButtonBase
{
    [FromTemplate] private Label _order = null!;
    [FromTemplate] private SceneObject _orderRoot = null!;

    protected override void OnStart() => FinishedText = StringMasterData.Get("UI_RANKING_FINISHED");

    public void UpdateRankOrder(int order)
    {
        _order.Text = order > 0 ? $"{order}" : "";
        _orderRoot.SetActive(order > 0);
    }
}
