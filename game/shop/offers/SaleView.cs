/*
 * Shows one product in one of two layouts, chosen by whether it holds coins. With coins, the items
 * form a single row that shrinks when it gets long; without them, NoCoinItemContainer spreads the
 * items over its lanes. UpdateProduct sets both layouts each time, so an earlier product's layout
 * does not stay on.
 */
namespace Brindlecourt;

/// <summary>The display of the sale: a market stall, and below it the coins and items of its product.</summary>
public sealed class SaleView : OfferView
{
    private const int MostItemsAtDefaultSize = 4;

    [FromTemplate] private Image _stall = null!;
    [FromTemplate] private ShopItemCount[] _subItemViews = [];
    [FromTemplate] private Label _coinAmount = null!;
    [FromTemplate] private SceneObject _coinRoot = null!;
    [FromTemplate] private LayoutGroup _itemContainer = null!;
    [FromTemplate] private NoCoinItemContainer _noCoinItemContainer = null!;
    [FromTemplate] private ContainerSize _defaultSize = null!;
    [FromTemplate] private ContainerSize _smallSize = null!;

    public void UpdateProduct(IapMasterInfo iapMaster)
    {
        var hasCoins = iapMaster.TotalCoin > 0;
        _stall.Sprite = ProductPicture.Of(iapMaster);
        _coinAmount.Text = $"{iapMaster.TotalCoin}";
        _coinRoot.SetActive(hasCoins);
        _itemContainer.Object.SetActive(hasCoins);
        _noCoinItemContainer.Object.SetActive(!hasCoins);
        if (hasCoins)
        {
            // Both branches build the same list from the product; only the container that receives
            // it differs.
            UpdateSubItems(SubItemProduct.Of(iapMaster));
        }
        else
        {
            _noCoinItemContainer.ApplyItems(SubItemProduct.Of(iapMaster));
        }
    }

    private void UpdateSubItems(List<SubItemProduct> products)
    {
        ShopItemCount.Fill(_subItemViews, products);
        // Four items keep the default size, and a fifth switches to the small one. Position, scale
        // and gap come from the same ContainerSize and must change together.
        var size = products.Count <= MostItemsAtDefaultSize ? _defaultSize : _smallSize;
        _itemContainer.Object.Area!.AnchoredPosition = new Vector2(0f, size.PosY);
        _itemContainer.Object.LocalScale = new Vector2(size.Scale);
        _itemContainer.Gap = new Vector2(size.Spacing, 0f);
    }

    /// <summary>How the row of items stands below the coins.</summary>
    public sealed class ContainerSize
    {
        /// <summary>
        /// The attribute goes on the backing field of the property, as FromTemplate does on the
        /// plain fields above.
        /// </summary>
        [field: FromTemplate]
        public float Scale { get; init; } = 1f;

        [field: FromTemplate]
        public float Spacing { get; init; }

        [field: FromTemplate]
        public float PosY { get; init; }
    }

    /// <summary>So many of one item in a pack.</summary>
    public sealed record SubItemProduct(string ItemId, int Count)
    {
        /// <summary>
        /// Pairs ids and counts by position and stops at the shorter list: three ids with two
        /// counts give two products.
        /// </summary>
        public static List<SubItemProduct> Of(IapMasterInfo iapMaster) =>
            [.. iapMaster.ItemIds.Zip(iapMaster.ItemCounts, static (itemId, count) => new SubItemProduct(itemId, count))];
    }
}
