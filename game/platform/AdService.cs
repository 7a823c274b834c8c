namespace Brindlecourt;

/// <summary>
/// In the place of a phone's advertising service: all its advertisements are the house's own <see cref="Announcement"/>s. Like the
/// real one it answers on a later frame, never inside a call.
/// </summary>
public sealed class AdService
{
    public static AdService Current => RunState.Of<AdService>();

    public bool IsInitialized { get; private set; }

    public AdUnit Rewarded { get; } = new(isRewarded: true);

    public AdUnit Interstitial { get; } = new(isRewarded: false);

    public void Initialize(Action onInitialized) => World.Current.Post(() =>
    {
        IsInitialized = true;
        onInitialized();
    });
}
