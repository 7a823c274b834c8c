namespace Brindlecourt;

/// <summary>A row of coin packs.</summary>
public sealed class ShopParentCoinCell : Behaviour
{
    [FromTemplate] private ShopCoinCell[] _cells = [];

    public bool IsEnableToAddCell => FreeCell is not null;

    private ShopCoinCell? FreeCell => Array.Find(_cells, static cell => !cell.Object.IsActiveItself);

    public void OnInitializeCell() => Array.ForEach(_cells, static cell => cell.Object.SetActive(false));

    /// <summary>None when the row is full.</summary>
    public ShopCoinCell? AddCell(ShopMasterInfo shopMaster, IapMasterInfo iapMaster, ShopEvent shopEvent)
    {
        var cell = FreeCell;
        cell?.Object.SetActive(true);
        cell?.OnInitializeCell(shopMaster, iapMaster, shopEvent);
        return cell;
    }
}
