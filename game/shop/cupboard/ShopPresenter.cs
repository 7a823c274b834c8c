using System.Collections;
using R3;

namespace Brindlecourt;

/// <summary>Fills the shop's shelves, first with a few things and on request with all. It stays open after a purchase.</summary>
public sealed class ShopPresenter : PurchasePresenter
{
    public const string COIN_TEMPLATE_KEY = "COIN";
    public const string GOLD_TICKET_TEMPLATE_KEY = "GOLD_TICKET";

    private const int MostSideButtons = 2;

    [FromTemplate] private ShopView _view = null!;
    [FromTemplate] private ShopDefaultCell _defaultCellTemplate = null!;
    [FromTemplate] private ShopParentCoinCell _coinCellTemplate = null!;
    [FromTemplate] private ShopMoreCell _moreCellTemplate = null!;
    [FromTemplate] private ShopGoldTicketCell _goldTicketCellTemplate = null!;
    [FromTemplate] private float _cellAnimationDelay = 0.25f;
    [FromTemplate] private AssetReference _seMore = null!;

    private readonly List<Animator> _loadedCellAnimators = [];
    private Routine? _cellAnimation;
    private ShopEvent _event = null!;
    private IDisposable? _coinSubscription;

    public enum SideButtonType
    {
        Bank,
        Sale,
        SpecialSale,
    }

    protected override Seller Priority => Seller.Shop;

    private static UserSeasonEventDataAccessor Season => UserDataAccessorManager.SeasonEventDataAccessor;

    /// <summary>The offers to show beside the shelves: a full bank first, then what ends soonest, a bank that can wait last.</summary>
    public static List<SideButtonType> ChooseSideButtons()
    {
        var now = ServerTime.UnixTimeNow;
        var bank = UserDataAccessorManager.BankDataAccessor;
        var sale = UserDataAccessorManager.SaleDataAccessor;
        var specialSale = UserDataAccessorManager.SpecialSaleDataAccessor;
        (SideButtonType Type, bool IsOffered, int Patience)[] offers =
        [
            (SideButtonType.Bank, bank.CanShowButton() && bank.CanPurchaseCoin(), bank.IsFull() ? int.MinValue : int.MaxValue),
            (SideButtonType.Sale, sale.CanShowButton() && sale.GetRemainSec(now) > 0, sale.GetRemainSec(now)),
            (SideButtonType.SpecialSale, specialSale.IsOpening(now), specialSale.GetRemainSec(now)),
        ];
        return [.. offers.Where(static offer => offer.IsOffered).OrderBy(static offer => offer.Patience)
            .Take(MostSideButtons).Select(static offer => offer.Type)];
    }

    public void Show()
    {
        if (UserDataAccessorManager.ProfileDataAccessor.IsEnableToShowShop)
        {
            LoadSpecialCell();
            InitSideButtons();
        }
        else if (!MaintenanceState.EnableIap)
        {
            OpenDialogOk(MaintenanceState.GetIapMaintenanceMessage() ?? "", onOk: null);
        }
    }

    public override void OnBack()
    {
        if (_cellAnimation is not { IsRunning: true } && IsEnableToHandleButton)
        {
            _loadedCellAnimators.ForEach(static animator => animator.SetTrigger(AnimationKey.HIDE));
            RemoveFromStack();
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _event = new ShopEvent(OnBuyItem, OnMoreItem, OnOpenItemDetail, OnBuyGoldTicket);
        _view.OnClosed = OnBack;
        _view.OnClickSikinkessai = static () => WebPage.Open(UrlManager.SikinKessaiUrl);
        _view.OnClickTokuteisyouTorihiki = static () => WebPage.Open(UrlManager.TokuteisyouTorihikiUrl);
        _view.OnClickSideButton = OpenOffer;
        _view.HideAllSaleButtons();
        if (!PlatformUtility.IsJapaneseRegion())
        {
            _view.HideJapanSpecificLawButtons();
        }

        var wallet = UserDataAccessorManager.CurrencyDataAccessor;
        _view.UpdateCoin(wallet.GetValue(CurrencyType.ChargesCoin), animate: false, playSe: false);
        _coinSubscription = wallet.ChargesCoinObservable.Skip(1).Subscribe(coin => _view.UpdateCoin(coin, animate: true, playSe: true));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _coinSubscription?.Dispose();
    }

    protected override void OnPurchaseFinished()
    {
    }

    private static IEnumerable<ShopMasterInfo> GetShopItemMasters() => MasterDataAccessor.ShopMasterData.InfoList
        .Where(static row => row.Template != GOLD_TICKET_TEMPLATE_KEY || Season.CanPurchaseGoldTicket(ServerTime.UnixTimeNow));

    private void LoadSpecialCell()
    {
        LoadCell(GetShopItemMasters().Where(static row => row.FirstViewFlag));
        var more = _view.AddCell(_moreCellTemplate);
        more.OnInitializeCell(_event);
        _loadedCellAnimators.Add(more.Animator);
        PlayCellAnimation();
    }

    private void LoadAllCell()
    {
        LoadCell(GetShopItemMasters());
        PlayCellAnimation();
    }

    private void LoadCell(IEnumerable<ShopMasterInfo> rows)
    {
        _cellAnimation?.Stop();
        _view.ClearScrollCells();
        _loadedCellAnimators.Clear();
        ShopParentCoinCell? coinRow = null;
        foreach (var row in rows.OrderBy(static row => row.Order))
        {
            if (MasterDataAccessor.IapMasterData.GetInfo(row.IapId) is { } iapMaster && AddCell(row, iapMaster, ref coinRow) is { } cell)
            {
                _loadedCellAnimators.Add(cell.Animator);
                if (cell is ShopProductCell productCell && FindPrice(iapMaster) is { } price)
                {
                    productCell.UpdatePriceText(price);
                }
            }
        }
    }

    private ShopCell? AddCell(ShopMasterInfo row, IapMasterInfo iapMaster, ref ShopParentCoinCell? coinRow)
    {
        switch (row.Template)
        {
            case COIN_TEMPLATE_KEY:
                if (coinRow is not { IsEnableToAddCell: true })
                {
                    coinRow = _view.AddCell(_coinCellTemplate);
                    coinRow.OnInitializeCell();
                }

                return coinRow.AddCell(row, iapMaster, _event);
            case GOLD_TICKET_TEMPLATE_KEY:
                return Season.IsStarted(ServerTime.UnixTimeNow, out var season)
                    ? _view.AddCell(_goldTicketCellTemplate)
                        .OnInitializeCell(MasterDataAccessor.SeasonEventRewardMasterData.FindRewards(season.RewardGroupId) ?? [], _event)
                    : null;
            default:
                return _view.AddCell(_defaultCellTemplate).OnInitializeCell(row, iapMaster, _event);
        }
    }

    private void PlayCellAnimation() => _cellAnimation = StartRoutine(ShowCells());

    private IEnumerator ShowCells()
    {
        foreach (var animator in _loadedCellAnimators)
        {
            animator.SetTrigger(AnimationKey.SHOW);
            yield return Wait.Seconds(_cellAnimationDelay);
        }
    }

    private void InitSideButtons()
    {
        var now = ServerTime.UnixTimeNow;
        var bank = UserDataAccessorManager.BankDataAccessor;
        var specialSale = UserDataAccessorManager.SpecialSaleDataAccessor;
        _view.HideAllSaleButtons();
        foreach (var type in ChooseSideButtons())
        {
            switch (type)
            {
                case SideButtonType.Bank: _view.ShowBankButton(bank.EndedAt, bank.StoredAmount, bank.IsFull()); break;
                case SideButtonType.Sale: _view.ShowSaleButton(UserDataAccessorManager.SaleDataAccessor.EndedAt); break;
                case SideButtonType.SpecialSale:
                    _view.ShowSpecialSaleButton(specialSale.FinishedAt, specialSale.GetSaleButtonId(now), specialSale.GetSaleButtonText(now));
                    break;
            }
        }
    }

    private void OpenOffer(SideButtonType type)
    {
        if (!IsEnableToHandleButton)
        {
            return;
        }

        var window = PushCanvasTemplate<OfferWindow>(type switch
        {
            SideButtonType.Bank => BankConfirmWindow.TemplatePath,
            SideButtonType.Sale => SaleWindow.TemplatePath,
            _ => SpecialSaleWindow.TemplatePath,
        });
        window.OnAfterCloseAnimation = InitSideButtons;
        window.Show();
    }

    private void OnBuyItem(ShopMasterInfo shopMaster, IapMasterInfo iapMaster) => ConfirmAge(() => StartPurchase(iapMaster));

    private void OnMoreItem()
    {
        if (IsEnableToHandleButton)
        {
            SEManager.Instance.Play(_seMore);
            _view.HideJapanSpecificLawButtons();
            LoadAllCell();
        }
    }

    private void OnOpenItemDetail(ShopMasterInfo shopMaster, IapMasterInfo iapMaster)
    {
        if (IsEnableToHandleButton)
        {
            PushCanvasTemplate<ShopItemCurrencyBreakdownDialog>("Prefab/Shop/ShopItemCurrencyBreakdownDialog").Show(iapMaster);
        }
    }

    private void OnBuyGoldTicket()
    {
        if (!Season.CanPurchaseGoldTicket(ServerTime.UnixTimeNow))
        {
            LoadSpecialCell();
        }
        else if (IsEnableToHandleButton)
        {
            var window = PushCanvasTemplate<GoldTicketPurchaseWindow>(GoldTicketPurchaseWindow.TemplatePath);
            window.OnAfterPoppedFromStack += OnGoldTicketPurchaseWindowClosed;
            window.Show(Season.CurrentEventMaster!);
        }
    }

    private void OnGoldTicketPurchaseWindowClosed()
    {
        if (Season.IsGoldTicketActivated || Season.IsGoldTicketReserved)
        {
            LoadSpecialCell();
        }

        if (Season.IsGoldTicketActivated)
        {
            PushCanvasTemplate<GoldTicketPurchaseResultWindow>(GoldTicketPurchaseResultWindow.TemplatePath)
                .OnAfterCloseAnimation += WhileOpen(OpenSeasonEventWindow);
        }
    }

    private void OpenSeasonEventWindow()
    {
        if (Season.IsStarted(ServerTime.UnixTimeNow, out var season))
        {
            PushCanvasTemplate<SeasonEventWindow>(SeasonEventWindow.TemplatePath).Show(season);
        }
    }
}
