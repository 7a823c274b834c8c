/*
 * Shows the coin balance, holds the scrolling list of cells and shows the timed side buttons,
 * while what a click leads to is left to the callbacks. OnCreate wires the buttons to lambdas that
 * read those callbacks at the moment of the click, so they may be set or replaced afterwards. To
 * change the set of side buttons, a caller hides all three and then shows those that apply, one
 * call for each.
 */
namespace Brindlecourt;

/// <summary>The display of the shop: the wallet and the offers on the top shelf, the cells below.</summary>
public sealed class ShopView : WindowView
{
    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private SceneObject _scrollViewRoot = null!;
    [FromTemplate] private ScrollArea _scrollRect = null!;
    [FromTemplate] private CountUpText _coin = null!;
    [FromTemplate] private AssetReference _seCoin = null!;
    [FromTemplate] private BankStateButton _bankButton = null!;
    [FromTemplate] private TimerButtonBase _saleButton = null!;
    [FromTemplate] private SpecialSaleButton _specialSaleButton = null!;
    [FromTemplate] private Button _sikinkessaiButton = null!;
    [FromTemplate] private Button _tokuteisyouButton = null!;
    [FromTemplate] private SceneObject _noMoney = null!;

    public Action? OnClosed { get; set; }

    /// <summary>The notice on prepaid means of payment.</summary>
    public Action? OnClickSikinkessai { get; set; }

    /// <summary>The notice on commercial transactions.</summary>
    public Action? OnClickTokuteisyouTorihiki { get; set; }

    public Action<ShopPresenter.SideButtonType>? OnClickSideButton { get; set; }

    public void UpdateCoin(int coin, bool animate, bool playSe)
    {
        _coin.UpdateValue(coin, animate);
        // The sound depends on playSe alone, so the number can change silently, or clink without
        // counting up.
        if (playSe)
        {
            SEManager.Instance.Play(_seCoin);
        }
    }

    public void ClearScrollCells()
    {
        foreach (var cell in _scrollViewRoot.Children)
        {
            cell.Destroy();
        }

        // The old offset belonged to the cells that are going, so the next ones start from the
        // top.
        ResetScrollPosition();
    }

    public void ResetScrollPosition()
    {
        // Stopped first, so that a scroll still under way doesn't carry the offset off again after
        // it is set.
        _scrollRect.Stop();
        _scrollRect.Offset = Vector2.Zero;
    }

    /// <summary>
    /// The copy is made under the scroll root and its own T is returned, so the caller fills the
    /// copy and the template stays unchanged. T is found because the template itself is one.
    /// </summary>
    public T AddCell<T>(T template)
        where T : Behaviour => template.Object.Copy(_scrollViewRoot).Get<T>()!;

    public void HideAllSaleButtons()
    {
        _bankButton.Hide();
        _saleButton.Hide();
        _specialSaleButton.Hide();
    }

    public void ShowBankButton(int endedAt, int storedAmount, bool isFull)
    {
        _bankButton.Show(endedAt, storedAmount, isFull);
        LineUp(_bankButton);
    }

    public void ShowSaleButton(int endedAt)
    {
        _saleButton.Show(endedAt);
        LineUp(_saleButton);
    }

    public void ShowSpecialSaleButton(int endedAt, int iconId, string text)
    {
        _specialSaleButton.Show(endedAt);
        _specialSaleButton.UpdateImage(iconId);
        _specialSaleButton.UpdateSaleText(text);
        LineUp(_specialSaleButton);
    }

    /// <summary>In their place stands that the prices are not real.</summary>
    public void HideJapanSpecificLawButtons()
    {
        // The three switches belong together, and nothing in this class turns them back.
        _noMoney.SetActive(true);
        _sikinkessaiButton.Object.SetActive(false);
        _tokuteisyouButton.Object.SetActive(false);
    }

    protected override void OnCreate()
    {
        _closeButton.AddSafeClickEvent(() => OnClosed?.Invoke());
        _sikinkessaiButton.AddSafeClickEvent(() => OnClickSikinkessai?.Invoke());
        _tokuteisyouButton.AddSafeClickEvent(() => OnClickTokuteisyouTorihiki?.Invoke());
        // The side buttons share one callback, and the enum value tells the receiver which was
        // clicked.
        _bankButton.OnClicked = () => OnClickSideButton?.Invoke(ShopPresenter.SideButtonType.Bank);
        _saleButton.OnClicked = () => OnClickSideButton?.Invoke(ShopPresenter.SideButtonType.Sale);
        _specialSaleButton.OnClicked = () => OnClickSideButton?.Invoke(ShopPresenter.SideButtonType.SpecialSale);
    }

    /// <summary>The buttons stand in the order in which they were shown.</summary>
    private static void LineUp(TimerButtonBase button)
    {
        // Count - 1 is the last index: among four children the button moves to index 3 and those
        // behind its old place move up by one.
        button.Object.SiblingIndex = button.Object.Parent!.Children.Count - 1;
        button.UpdateRemainTime();
    }
}
