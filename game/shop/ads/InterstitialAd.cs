namespace Brindlecourt;

/// <summary>An advertisement between two stages.</summary>
public abstract class InterstitialAd
{
    public abstract void PreloadIfNeeded();

    public abstract void Show();
}
