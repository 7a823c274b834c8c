/*
 * Fills the sale's display from one master entry: texts and background first, then the item icons,
 * then the looping figure. The remaining time comes in separately through UpdateRemainTime, so it
 * can change without redrawing the rest.
 */
namespace Brindlecourt;

/// <summary>The display of the special sale: the butler in the attic with the best of his finds, and the rest below.</summary>
public sealed class SpecialSaleView : OfferView
{
    [FromTemplate] private Label _remainTime = null!;
    [FromTemplate] private SpecialSaleItemIcon _featuredItem = null!;
    [FromTemplate] private SpecialSaleItemContainer _otherItemContainer = null!;
    [FromTemplate] private SpecialSaleBgImage _bgImage = null!;
    [FromTemplate] private FigurePlayer _tamblin = null!;

    public void UpdateSale(SpecialSaleMasterInfo sale)
    {
        UpdateTitle(StringMasterData.Get(sale.NameKey));
        UpdateBadge(StringMasterData.Get(sale.BadgeCommentKey));
        _bgImage.UpdateImage(sale.BgImageId);
        // The first item goes to the featured place and the slice to the container: four items
        // give one featured and three others, a single item gives an empty container. With none,
        // the pattern fails and the icons are left alone.
        if (SpecialSaleDataAccessor.GetSaleItems(sale) is [var featured, .. var others])
        {
            _featuredItem.UpdateItem(featured.ItemId, featured.ItemCount);
            _otherItemContainer.UpdateItems(others.ConvertAll(static item => item.ItemId), others.ConvertAll(static item => item.ItemCount));
        }

        if (_tamblin.Find(sale.TamblinAnimation ?? "") is { } animation)
        {
            _tamblin.Play(track: 0, animation, loops: true);
        }
    }

    public void UpdateRemainTime(string text) => _remainTime.Text = text;
}
