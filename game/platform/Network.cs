using System.ComponentModel;
using System.Diagnostics;
using System.Net;

namespace Brindlecourt;

/// <summary>All that the game asks of the net. Tests put one in its place that keeps step with their frames, and fails on purpose.</summary>
public class Network : IDisposable
{
    // The login cookie lives in the first of them, so every run begins without one.
    private readonly Lazy<HttpClient> _apiClient = new(static () => MakeClient(isForApi: true));
    private readonly Lazy<HttpClient> _fileClient = new(static () => MakeClient(isForApi: false));

    public static Network Current
    {
        get => RunState.Of<State>().Network ??= new Network();
        set => RunState.Of<State>().Network = value;
    }

    /// <summary>Runs a transfer, or the packing or unpacking of a file, away from the game's thread.</summary>
    public virtual Task Run(Func<Task> work) => Task.Run(work);

    /// <summary>Ends when the headers of the answer have come.</summary>
    public virtual Task<HttpResponseMessage> Send(HttpRequestMessage request, CancellationToken cancellation) =>
        (request.Headers.Contains(Api.SignatureHeader) ? _apiClient : _fileClient).Value
            .SendAsync(request, HttpCompletionOption.ResponseHeadersRead, cancellation);

    /// <returns>False when the machine has no browser.</returns>
    public virtual async Task<bool> OpenBrowser(Uri address)
    {
        try
        {
            using var opener = Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true });
            if (opener is null || OperatingSystem.IsWindows())
            {
                return true;
            }

            await opener.WaitForExitAsync();
            return opener.ExitCode == 0;
        }
        catch (Win32Exception)
        {
            return false;
        }
    }

    public void Dispose()
    {
        foreach (var client in new[] { _apiClient, _fileClient }.Where(static client => client.IsValueCreated))
        {
            client.Value.Dispose();
        }
    }

    /// <summary>A call follows no redirect, which would carry its password to another place.</summary>
    private static HttpClient MakeClient(bool isForApi) =>
        new(new SocketsHttpHandler
        {
            UseCookies = isForApi,
            AllowAutoRedirect = !isForApi,
            Proxy = new ProxyBeyondLoopback(),

            // Before the server hangs up, which it does after 20 seconds.
            PooledConnectionIdleTimeout = TimeSpan.FromSeconds(15),
        })
        {
            Timeout = Timeout.InfiniteTimeSpan,
        };

    /// <summary>The system's proxy, which could not reach the server inside the game.</summary>
    private sealed class ProxyBeyondLoopback : IWebProxy
    {
        public ICredentials? Credentials
        {
            get => HttpClient.DefaultProxy.Credentials;
            set => HttpClient.DefaultProxy.Credentials = value;
        }

        public Uri? GetProxy(Uri destination) => HttpClient.DefaultProxy.GetProxy(destination);

        public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
    }

    private sealed class State : IDisposable
    {
        public Network? Network { get; set; }

        public void Dispose() => Network?.Dispose();
    }
}
