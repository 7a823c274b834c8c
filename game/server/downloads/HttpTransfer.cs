using System.Net.Http.Headers;

namespace Brindlecourt;

/// <summary>
/// One request over the net and its answer. It runs in the background; a routine waits for it with <c>yield return</c>, and
/// disposing it breaks it off.
/// </summary>
public sealed class HttpTransfer(HttpMethod method, string url) : IWaitCondition, IDisposable
{
    // Downloads are tried again when their error holds one of these.
    public const string TimeoutError = "Request timeout";
    public const string SecureConnectionError = "Unable to complete SSL connection";
    public const string NoConnectionError = "Cannot connect to destination host";

    private const int LongestSilenceSec = 30;
    private const int BufferSize = 64 * 1024;
    private const int LargestGuess = 32 * 1024 * 1024;

    private static readonly TimeSpan WatchInterval = TimeSpan.FromSeconds(0.25);

    private readonly CancellationTokenSource _cancellation = new();
    private ITimer? _watch;
    private double _sentAt;
    private (long Bytes, double At) _lastHeard;

    // Written in the background.
    private volatile HttpResponseHeaders? _responseHeaders;
    private volatile int _statusCode;
    private long _downloadedBytes;
    private Outcome? _outcome;

    public string Url => url;

    public Dictionary<string, string> Headers { get; } = [];

    public HttpContent? Content { get; init; }

    /// <summary>Where the body goes in place of <see cref="Data"/>. Only a whole one stays there.</summary>
    public string? FilePath { get; init; }

    /// <summary>For the whole transfer; 0 for none. Half a minute without a byte ends every transfer.</summary>
    public int TimeoutSec { get; set; }

    public TransferResult Result => Ended?.Result ?? TransferResult.InProgress;

    public bool IsDone => Ended is not null;

    /// <summary>The status is 200, and the body has come to its end.</summary>
    public bool Succeeded => Result == TransferResult.Success && StatusCode == 200;

    /// <summary>0 until an answer begins.</summary>
    public int StatusCode => _statusCode;

    /// <summary>"" when there is none.</summary>
    public string Error => Ended?.Error ?? "";

    /// <summary>The body, also under an error status; empty until all of it is there.</summary>
    public byte[] Data => Ended?.Data ?? [];

    public long DownloadedBytes => Interlocked.Read(ref _downloadedBytes);

    bool IWaitCondition.KeepWaiting => !IsDone;

    private Outcome? Ended => Volatile.Read(ref _outcome);

    /// <summary>Begins a plain download, without the game server's headers.</summary>
    public static HttpTransfer Get(string url) => new HttpTransfer(HttpMethod.Get, url).Send();

    public HttpTransfer Send()
    {
        if (_watch is not null)
        {
            throw new InvalidOperationException($"The request to {url} was sent already. Make a new one.");
        }

        _sentAt = _lastHeard.At = Time.RealNow;
        _watch = Time.Clock.CreateTimer(_ => WatchTime(), null, WatchInterval, WatchInterval);
        var network = Network.Current;
        network.Run(async () => End(await Transfer(network)));
        return this;
    }

    public string? GetResponseHeader(string name) =>
        _responseHeaders is { } headers && headers.TryGetValues(name, out var values) ? values.First() : null;

    public void Dispose() => Abort("Request aborted");

    private static string Describe(Exception exception) => (exception as HttpRequestException)?.HttpRequestError switch
    {
        HttpRequestError.SecureConnectionError => SecureConnectionError,
        HttpRequestError.ConnectionError or HttpRequestError.NameResolutionError => NoConnectionError,
        _ => exception.Message,
    };

    private void WatchTime()
    {
        if (DownloadedBytes != _lastHeard.Bytes)
        {
            _lastHeard = (DownloadedBytes, Time.RealNow);
        }

        if (IsDone)
        {
            _watch!.Dispose();
        }
        else if (Time.RealNow - _lastHeard.At >= LongestSilenceSec || (TimeoutSec > 0 && Time.RealNow - _sentAt >= TimeoutSec))
        {
            Abort(TimeoutError);
        }
    }

    private void Abort(string error)
    {
        _watch?.Dispose();
        End(new Outcome(TransferResult.ConnectionError, error));
        _cancellation.Cancel();
    }

    /// <summary>The first end counts: the answer's, or the game's.</summary>
    private void End(Outcome outcome) => Interlocked.CompareExchange(ref _outcome, outcome, null);

    private async Task<Outcome> Transfer(Network network)
    {
        try
        {
            using var request = new HttpRequestMessage(method, url) { Content = Content };
            foreach (var (name, value) in Headers)
            {
                request.Headers.Add(name, value);
            }

            using var response = await network.Send(request, _cancellation.Token);
            (_responseHeaders, _statusCode) = (response.Headers, (int)response.StatusCode);
            await using var body = await response.Content.ReadAsStreamAsync(_cancellation.Token);
            if (FilePath is not null && _statusCode == 200)
            {
                return await ReceiveFile(body, FilePath);
            }

            // A stream that had to grow to a room's size would leave several times as much garbage.
            using var stream = new MemoryStream((int)Math.Min(response.Content.Headers.ContentLength ?? 0, LargestGuess));
            await Receive(body, stream);
            var data = stream.Length == stream.Capacity ? stream.GetBuffer() : stream.ToArray();
            return _statusCode >= 400
                ? new Outcome(TransferResult.ProtocolError, $"HTTP {_statusCode} {response.ReasonPhrase}", data)
                : new Outcome(TransferResult.Success, "", data);
        }
        catch (Exception exception)
        {
            // Any exception: addresses come from outside too, and the caller waits for a result.
            return new Outcome(TransferResult.ConnectionError, Describe(exception));
        }
    }

    private async Task<Outcome> ReceiveFile(Stream body, string path)
    {
        var isWhole = false;
        try
        {
            using (var file = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.Read))
            {
                await Receive(body, file);
                file.Flush(flushToDisk: true);
            }

            isWhole = true;
            return new Outcome(TransferResult.Success, "");
        }
        catch (Exception exception) when (FileUtility.IsDiskError(exception))
        {
            return new Outcome(TransferResult.DataProcessingError, exception.Message);
        }
        finally
        {
            if (!isWhole && File.Exists(path))
            {
                File.Delete(path);
            }
        }
    }

    private async Task Receive(Stream body, Stream target)
    {
        var buffer = new byte[BufferSize];
        while (await Read(body, buffer) is > 0 and var count)
        {
            target.Write(buffer, 0, count);
            Interlocked.Add(ref _downloadedBytes, count);
        }
    }

    private async Task<int> Read(Stream body, byte[] buffer)
    {
        try
        {
            return await body.ReadAsync(buffer, _cancellation.Token);
        }
        catch (IOException exception)
        {
            // So that it is not taken for a failure of the disk.
            throw new HttpRequestException(HttpRequestError.ResponseEnded, "The answer broke off", exception);
        }
    }

    private sealed record Outcome(TransferResult Result, string Error, byte[]? Data = null);
}
