namespace Brindlecourt;

/// <summary>A place in a list: a medal for the first three, else its number.</summary>
public sealed class RankingOrderText : Behaviour
{
    [FromTemplate] private Sprite[] _orderSprites = [];
    [FromTemplate] private Image _specialOrder = null!;
    [FromTemplate] private Label _orderText = null!;

    /// <param name="order">0 for a player outside the list.</param>
    public void UpdateOrder(int order)
    {
        _specialOrder.Sprite = _orderSprites.ElementAtOrDefault(order - 1);
        _specialOrder.Object.SetActive(_specialOrder.Sprite is not null);
        _orderText.Text = _specialOrder.Sprite is not null ? "" : order > 0 ? $"{order}" : StringMasterData.Get("EXTRA_RANKING_OUT_OF_RANK");
    }
}
