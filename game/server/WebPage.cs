namespace Brindlecourt;

/// <summary>The one way to the player's browser.</summary>
public static class WebPage
{
    /// <summary>Opens nothing but http and https: addresses come from tables and notices, and the system's opener also starts programs.</summary>
    /// <param name="address">One that begins with "/" lies on the game's server.</param>
    public static async void Open(string? address)
    {
        var whole = address is ['/', .. var path] ? UrlManager.Root + path : address;
        if (!Uri.TryCreate(whole, UriKind.Absolute, out var page) || (page.Scheme != Uri.UriSchemeHttp && page.Scheme != Uri.UriSchemeHttps))
        {
            Log.Warning($"'{address}' is no web page.");
        }
        else if (!await Network.Current.OpenBrowser(page))
        {
            PlatformUtility.ShowMessage(page.GetLeftPart(UriPartial.Path));
        }
    }
}
