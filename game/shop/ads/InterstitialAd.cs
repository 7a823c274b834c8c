namespace Brindlecourt;

/// <summary>An advertisement between two stages. Nobody waits for it, so it tries to load for as long as it takes.</summary>
public sealed class InterstitialAd
{
    private readonly AdUnit _unit;
    private int _retryCount;
    private bool _shouldAutoDisplay;

    public InterstitialAd(AdUnit unit)
    {
        _unit = unit;
        unit.Loaded += ShowIfWanted;
        unit.LoadFailed += () => AdRetry.After(++_retryCount, LoadInterstitial);
        unit.DisplayFailed += LoadInterstitial;
        unit.Displayed += static () => BGMManager.Instance.Hold(true);
        unit.Hidden += PrepareNext;
    }

    /// <summary>Now, or as soon as one has loaded.</summary>
    public void Show()
    {
        _shouldAutoDisplay = !_unit.IsReady;
        if (_unit.IsReady)
        {
            _unit.Show();
        }
        else
        {
            LoadInterstitial();
        }
    }

    public void PreloadIfNeeded()
    {
        if (!_unit.IsReady)
        {
            _shouldAutoDisplay = false;
            LoadInterstitial();
        }
    }

    public void LoadInterstitial() => _unit.Load();

    private void ShowIfWanted()
    {
        _retryCount = 0;
        if (_shouldAutoDisplay)
        {
            Show();
        }
    }

    private void PrepareNext()
    {
        BGMManager.Instance.Hold(false);
        LoadInterstitial();
    }
}
