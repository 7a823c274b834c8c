namespace Brindlecourt;

/// <summary>The advertisements: films that the player chooses to watch for a present, and interstitials between two stages.</summary>
public sealed class AdManager : PersistentSingletonBehaviour<AdManager>
{
    public bool IsInitialized { get; private set; }

    /// <summary>None until the service has started.</summary>
    public VideoAd? VideoAd { get; private set; }

    /// <inheritdoc cref="VideoAd"/>
    public InterstitialAd? InterstitialAd { get; private set; }

    public override void Init() => InitAdService();

    private void InitAdService()
    {
        var service = AdService.Current;
        service.Initialize(() =>
        {
            VideoAd = new VideoAd(service);
            InterstitialAd = new InterstitialAd(service.Interstitial);
            IsInitialized = service.IsInitialized;
        });
    }
}
