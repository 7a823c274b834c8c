namespace Brindlecourt;

/// <summary>The one way to the player's browser.</summary>
public static class WebPage
{
    /// <summary>Null for what is neither http nor https.</summary>
    /// <param name="address">One that begins with "/" lies on the game's server.</param>
    public static Uri? Parse(string? address) =>
        Uri.TryCreate(address is ['/', .. var path] ? UrlManager.Root + path : address, UriKind.Absolute, out var page)
        && (page.Scheme == Uri.UriSchemeHttp || page.Scheme == Uri.UriSchemeHttps) ? page : null;

    /// <summary>Opens nothing but http and https: addresses come from tables and notices, and the system's opener also starts programs.</summary>
    public static async void Open(string? address)
    {
        if (Parse(address) is not { } page)
        {
            Log.Warning($"'{address}' is no web page.");
        }
        else if (!await Network.Current.OpenBrowser(page))
        {
            PlatformUtility.ShowMessage(page.GetLeftPart(UriPartial.Path));
        }
    }
}
