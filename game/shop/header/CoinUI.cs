namespace Brindlecourt;

/// <summary>The coins in the header, with the way to more of them.</summary>
public sealed class CoinUI : Behaviour
{
    [FromTemplate] private CountUpText _coin = null!;
    [FromTemplate] private Button _coinAddButton = null!;
    [FromTemplate] private AssetReference? _seCoin;

    private int _total;
    private int _awaited;

    public event Action? AddButtonClicked;

    /// <param name="playSe">Whether the coins clink.</param>
    public void UpdateCoin(int coin, float countUpDuration, bool playSe)
    {
        _total = coin;
        _coin.UpdateValue(coin - _awaited, animate: true, countUpDuration);
        Clink(playSe);
    }

    /// <inheritdoc cref="UpdateCoin(int, float, bool)"/>
    public void UpdateCoin(int coin, bool animate, bool playSe)
    {
        _total = coin;
        _coin.UpdateValue(coin - _awaited, animate);
        Clink(playSe);
    }

    /// <summary>Counts coins that the player has got since the last update. The number stays until the next one.</summary>
    public void AddToTotal(int coins) => _total += coins;

    /// <summary>These coins are the player's already, but still to be seen flying here. Until <see cref="Arrive"/> they don't count.</summary>
    public void Await(int coins)
    {
        _awaited += coins;
        _coin.UpdateValue(_total - _awaited, animate: false);
    }

    public void Arrive(int coins)
    {
        _awaited -= coins;
        UpdateCoin(_total, animate: true, playSe: coins > 0);
    }

    protected override void OnCreate()
    {
        _coin.Format = "{0:#,0}";
        _coin.UpdateText("");
        _coinAddButton.AddSafeClickEvent(() => AddButtonClicked?.Invoke());
    }

    private void Clink(bool playSe)
    {
        if (playSe && _seCoin is not null)
        {
            SEManager.Instance.Play(_seCoin);
        }
    }
}
