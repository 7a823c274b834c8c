namespace Brindlecourt;

/// <summary>Fetches the bundles that some addresses lack, several at a time. Those that have come stay, whatever else fails.</summary>
public sealed class AssetBundleDownloadRequestQueue : IDisposable
{
    public const int MAX_REQUEST_AT_ONCE = 8;

    private readonly Queue<AssetBundleDownloadRequest> _remainQueue;
    private readonly List<AssetBundleDownloadRequest> _requestsInFlight = [];
    private readonly long _totalBytes;
    private long _finishedBytes;

    public AssetBundleDownloadRequestQueue(IEnumerable<string> addresses)
    {
        // In any order, so that many players do not all ask for the same file.
        var bundles = AssetAddressUtility.GetAssetBundleRequestOptions(addresses.ToList().Shuffle());
        _remainQueue = new(bundles.Select(static bundle => new AssetBundleDownloadRequest(bundle)));
        _totalBytes = _remainQueue.Sum(static request => request.TotalBytes);
    }

    public bool CanUpdate => _requestsInFlight.Count > 0 || _remainQueue.Count > 0;

    /// <summary>A bundle has failed for good.</summary>
    public bool HasError { get; private set; }

    /// <summary>It has failed for want of room.</summary>
    public bool IsDiskFull { get; private set; }

    /// <summary>One step; call it once a frame.</summary>
    public void UpdateRequest()
    {
        while (_requestsInFlight.Count < MAX_REQUEST_AT_ONCE && _remainQueue.TryDequeue(out var next))
        {
            next.SendRequest();
            _requestsInFlight.Add(next);
        }

        for (var i = _requestsInFlight.Count - 1; i >= 0; i--)
        {
            if (HasEnded(_requestsInFlight[i]))
            {
                _requestsInFlight[i].Dispose();
                _requestsInFlight.RemoveAt(i);
            }
        }
    }

    /// <summary>From 0 to 1. It ends below 1 when a bundle has failed.</summary>
    public float CalcProgress()
    {
        var bytes = _finishedBytes;
        foreach (var request in _requestsInFlight)
        {
            bytes += request.DownloadedBytes;
        }

        return _totalBytes > 0 ? (float)bytes / _totalBytes : 0f;
    }

    public void Dispose() => _requestsInFlight.ForEach(static request => request.Dispose());

    private bool HasEnded(AssetBundleDownloadRequest request)
    {
        switch (request.Update())
        {
            case TransferResult.InProgress:
                return false;
            case TransferResult.Success:
                _finishedBytes += request.TotalBytes;
                return true;
            case var _ when request.IsRetryable:
                request.SendRequest();
                return false;
            default:
                HasError = true;
                IsDiskFull |= request.IsDiskFull;
                CloudServicesManager.AddLog(request.DescribeError());
                return true;
        }
    }
}
