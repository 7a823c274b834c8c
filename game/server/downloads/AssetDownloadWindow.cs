namespace Brindlecourt;

/// <summary>Shows a bar while bundles are downloaded, and closes by itself.</summary>
public sealed class AssetDownloadWindow : BaseWindow<AssetDownloadPresenter, AssetDownloadView>
{
    public const string TemplatePath = "Prefab/Common/AssetDownloadWindow";

    /// <summary>Hears whether all of them have come, once the window has left the stack.</summary>
    public Action<bool>? OnDownloadFinished { get; set; }

    /// <inheritdoc cref="AssetDownloadPresenter.FailureKey"/>
    public string FailureKey => Presenter.FailureKey;

    public void StartDownload(params IEnumerable<string> addresses) => Presenter.StartDownload(addresses, CloseWithFinishCallBack);

    private void CloseWithFinishCallBack(bool succeeded)
    {
        OnAfterPoppedFromStack += () => OnDownloadFinished?.Invoke(succeeded);
        RemoveFromStack();
    }
}
