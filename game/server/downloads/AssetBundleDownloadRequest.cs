using System.Globalization;

namespace Brindlecourt;

/// <summary>Brings one bundle into the cache. It has succeeded when the bundle is checked and unpacked.</summary>
public sealed class AssetBundleDownloadRequest(AssetBundleOption option) : IDisposable
{
    private HttpTransfer? _request;
    private Task? _installing;
    private int _currentTryCount;
    private double _requestTime;

    /// <summary>The most that any try has brought, so that a bar never runs backwards.</summary>
    public long DownloadedBytes { get; private set; }

    public long TotalBytes => option.BundleSize;

    public bool IsRetryable => _currentTryCount < option.RetryCount;

    /// <summary>Why the latest try has failed.</summary>
    public bool IsDiskFull => _installing?.Exception?.InnerException is { } exception && FileUtility.GetError(exception) == FileSaveResult.DiskFull;

    /// <summary>Also for another try.</summary>
    public void SendRequest()
    {
        Dispose();
        _request = new HttpTransfer(HttpMethod.Get, option.Url) { TimeoutSec = option.Timeout }.Send();
        _requestTime = Time.Now;
        _currentTryCount++;
    }

    /// <summary>Once a frame, after <see cref="SendRequest"/>.</summary>
    public TransferResult Update()
    {
        var request = _request!;
        DownloadedBytes = Math.Clamp(request.DownloadedBytes, DownloadedBytes, TotalBytes);
        if (request.Result != TransferResult.Success)
        {
            return request.Result;
        }

        _installing ??= Install(request.Data);
        return !_installing.IsCompleted ? TransferResult.InProgress
            : _installing.IsCompletedSuccessfully ? TransferResult.Success
            : TransferResult.DataProcessingError;
    }

    /// <summary>The line for the crash log, after a try that has failed.</summary>
    public string DescribeError()
    {
        var request = _request!;
        var error = _installing?.Exception?.InnerException?.Message ?? request.Error;
        return string.Create(
            CultureInfo.InvariantCulture,
            $"TryCount={_currentTryCount}:URL={request.Url}:RESULT={Update()}:CODE={request.StatusCode}:isDONE={request.IsDone}:"
            + $"DL={request.DownloadedBytes / 1024}(kb):Time={(float)(Time.Now - _requestTime)}(sec):ERROR={(error.Length > 0 ? error : "NONE")}");
    }

    public void Dispose()
    {
        _request?.Dispose();
        (_request, _installing) = (null, null);
    }

    private Task Install(byte[] bytes)
    {
        var cacheFolder = BundleCache.Folder;
        return Network.Current.Run(() =>
        {
            BundleCache.Install(option, bytes, cacheFolder);
            return Task.CompletedTask;
        });
    }
}
