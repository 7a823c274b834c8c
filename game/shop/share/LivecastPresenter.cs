namespace Brindlecourt;

/// <summary>Opens the two pages on streaming. Their addresses are texts, so each language can have its own, or none.</summary>
public sealed class LivecastPresenter : WindowPresenter
{
    [FromTemplate] private LivecastView _view = null!;

    protected override void OnCreate()
    {
        _view.StartCastButtonClickedEvent += OpenStartLivecastUrl;
        _view.WatchCastButtonClickedEvent += OpenWatchLivecastUrl;
        _view.CloseButtonClickedEvent += OnBack;
    }

    public override void OnBack() => RemoveFromStack();

    private static void OpenStartLivecastUrl()
    {
        if (StringMasterData.Get("UI_LIVECAST_START_URL") is { Length: > 0 } url)
        {
            var title = StringMasterData.Get("UI_LIVECAST_CAST_TITLE");
            WebPage.Open(title.Length == 0 ? url : $"{url}&title={Uri.EscapeDataString(title)}");
        }
    }

    private static void OpenWatchLivecastUrl()
    {
        if (StringMasterData.Get("UI_LIVECAST_WATCH_URL") is { Length: > 0 } url)
        {
            WebPage.Open(url);
        }
    }
}
