namespace Brindlecourt;

/// <summary>Comes before the system's own question about tracking, on a system that has one.</summary>
public sealed class AppTrackingRequestDialog : DialogBoxBase
{
    [FromTemplate] private SafeButton _nextButton = null!;

    public void Show() => _nextButton.OnClicked = RequestTrackingAuthorization;

    private void RequestTrackingAuthorization() => PlatformUtility.RequestTrackingAuthorization(OnRequestResult);

    private void OnRequestResult(int status)
    {
        AnalyticsManager.Instance.SendAppTrackingRequestEvent(status);
        RemoveFromStack();
    }
}
