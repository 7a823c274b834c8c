/*
 * Splits the products between two rows, and puts the first row at height 0 when it stands alone.
 */
namespace Brindlecourt;

/// <summary>The items of a sale without coins, in one lane or two.</summary>
public sealed class NoCoinItemContainer : Behaviour
{
    private const int ItemCountOneLane = 4;
    private const int ItemCountTwoLane = 3;

    [FromTemplate] private Area _firstLane = null!;
    [FromTemplate] private Area _secondLane = null!;
    [FromTemplate] private ShopItemCount[] _firstLaneItemViews = [];
    [FromTemplate] private ShopItemCount[] _secondLaneItemViews = [];
    [FromTemplate] private float _firstLaneY = 45f;
    [FromTemplate] private float _secondLaneY = -22f;

    public void ApplyItems(List<SaleView.SubItemProduct> products)
    {
        // Four products stay in one lane. Five make two lanes of 3 and 2, with the first moved to
        // _firstLaneY; eight make 3 and 5, as the second lane takes all that is left.
        var hasTwoLanes = products.Count > ItemCountOneLane;
        var firstLaneCount = hasTwoLanes ? ItemCountTwoLane : products.Count;
        _firstLane.AnchoredPosition = new Vector2(0f, hasTwoLanes ? _firstLaneY : 0f);
        _secondLane.AnchoredPosition = new Vector2(0f, _secondLaneY);
        _secondLane.Object.SetActive(hasTwoLanes);
        ShopItemCount.Fill(_firstLaneItemViews, products[..firstLaneCount]);
        ShopItemCount.Fill(_secondLaneItemViews, products[firstLaneCount..]);
    }
}
