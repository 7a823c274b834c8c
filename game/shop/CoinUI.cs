namespace Brindlecourt;

/// <summary>The coins in the header, with the way to more of them.</summary>
public sealed class CoinUI : Behaviour
{
    [FromTemplate] private CountUpText _coin = null!;
    [FromTemplate] private Button _coinAddButton = null!;
    [FromTemplate] private AssetReference? _seCoin;

    public event Action? AddButtonClicked;

    /// <param name="playSe">Whether the coins clink.</param>
    public void UpdateCoin(int coin, float countUpDuration, bool playSe)
    {
        _coin.UpdateValue(coin, animate: true, countUpDuration);
        Clink(playSe);
    }

    /// <inheritdoc cref="UpdateCoin(int, float, bool)"/>
    public void UpdateCoin(int coin, bool animate, bool playSe)
    {
        _coin.UpdateValue(coin, animate);
        Clink(playSe);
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
