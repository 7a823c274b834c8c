namespace Brindlecourt;

/// <summary>The advertisements. There are none yet.</summary>
public sealed class AdManager : PersistentSingletonBehaviour<AdManager>
{
    public InterstitialAd? InterstitialAd { get; internal set; }
}
