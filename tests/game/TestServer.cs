using System.Net;
using System.Text;
using Brindlecourt.Server;

namespace Brindlecourt.Tests;

/// <summary>
/// The real game server on loopback, with the test's clock. It starts at the first request, and each answer is there by the
/// next frame. Faults hold until <see cref="Heal"/>; they name a call by its whole path ("users/login"), a download by a part
/// of its address (".psa"), and everything by "".
/// </summary>
internal sealed class TestServer : IDisposable
{
    private readonly TestClock _clock = new();
    private readonly List<Fault> _faults = [];
    private readonly List<TaskCompletionSource> _stalled = [];
    private GameServer? _server;

    /// <summary>The path of each call and download that the game has sent, such as "users/login" or "/stages/catalog-1.psc".</summary>
    public List<string> Requests { get; } = [];

    /// <summary>What the game has shown in the browser.</summary>
    public List<string> OpenedPages { get; } = [];

    /// <summary>What the server has told its operator.</summary>
    public List<string> Reports { get; } = [];

    public string DataFolder { get; } = Path.Combine(Path.GetTempPath(), $"brindlecourt-server-{Guid.NewGuid():N}");

    public bool HasBrowser { get; set; } = true;

    /// <summary>As when it runs alone. Set it before the first request.</summary>
    public bool IsShared
    {
        get;
        set
        {
            field = value;
            TellAddress();
        }
    }

    /// <summary>Players get their ids from this one on, in place of random ones. Set it before the first request.</summary>
    public int? FirstUserId { get; set; }

    /// <summary>The date on the server. It runs with the game's frames; the game learns of a new one with the next answer.</summary>
    public DateTimeOffset Now
    {
        get => _clock.GetUtcNow();
        set => _clock.Ahead = value - Time.Clock.GetUtcNow();
    }

    private GameServer Running
    {
        get
        {
            var settings = new ServerSettings(DataFolder, Resources.FullPath(ServedFiles.Folder), _clock, Reports.Add) { IsShared = IsShared };
            settings = FirstUserId is null ? settings : settings with { DrawUserId = (_, _) => (int)FirstUserId++ };
            _server ??= new GameServer(settings, new IPEndPoint(IPAddress.Loopback, 0));
            _server.Start();
            return _server;
        }
    }

    /// <summary>The real address, for those who call without the game.</summary>
    public Uri Address => Running.Address;

    /// <summary>Makes this the server of the game that is starting. It begins without a login cookie.</summary>
    public void Connect()
    {
        TellAddress();
        Network.Current = new Line(this);
    }

    /// <summary>Writes the operator's file.</summary>
    public void Operate(string json)
    {
        Directory.CreateDirectory(DataFolder);
        File.WriteAllText(Path.Combine(DataFolder, "operator.json"), json);
    }

    /// <summary>This is answered in the server's place, without a signature.</summary>
    public void Fail(string path, int status = 500, string body = "", int times = int.MaxValue) =>
        Tamper(path, _ => Task.FromResult(new HttpResponseMessage((HttpStatusCode)status) { Content = new StringContent(body) }), times);

    /// <summary>The server cannot be reached.</summary>
    public void Disconnect(string path = "", int times = int.MaxValue) =>
        Tamper(path, static _ => throw new HttpRequestException(HttpRequestError.ConnectionError), times);

    /// <summary>The server does its work, but the answer hangs until <see cref="Heal"/> or the time-out.</summary>
    public void Stall(string path, int times = int.MaxValue) => Hold(path, () =>
    {
        // Of several that wait for one task, all but one would go on at a moment of their own, on another thread.
        _stalled.Add(new TaskCompletionSource());
        return _stalled[^1].Task;
    }, times);

    /// <summary>The server does its work, and the answer comes when a task has ended. End it within <see cref="RunAtOnce"/>.</summary>
    public void Hold(string path, Func<Task> wait, int times = int.MaxValue) => Tamper(path, async ask =>
    {
        var response = ask();
        await wait();
        return response;
    }, times);

    /// <summary>The line is cut half-way through the answer.</summary>
    public void BreakOff(string path, int times = int.MaxValue) =>
        Change(path, static response => response.Content = new StreamContent(new BrokenStream(BodyOf(response))), times);

    /// <summary>The call succeeds with another body, which is signed as the server would sign it.</summary>
    public void Rewrite(string path, Func<string, string> rewrite) => Change(path, response =>
    {
        var body = rewrite(Encoding.UTF8.GetString(BodyOf(response)));
        response.Content = new StringContent(body);
        response.Headers.Remove(Api.SignatureHeader);
        response.Headers.Add(Api.SignatureHeader, ApiSignature.CalcContentHash(path, body));
    });

    /// <summary>Somebody on the way changes the server's answer.</summary>
    public void Change(string path, Action<HttpResponseMessage> change, int times = int.MaxValue) => Tamper(path, ask =>
    {
        var response = ask();
        change(response);
        return Task.FromResult(response);
    }, times);

    /// <summary>Ends all faults, and lets the stalled answers through.</summary>
    public void Heal()
    {
        _faults.Clear();
        var stalled = _stalled.ToList();
        _stalled.Clear();
        stalled.ForEach(static answer => RunAtOnce(answer.TrySetResult));
    }

    /// <summary>The next request starts it again, on the same data.</summary>
    public void Stop()
    {
        _server?.Dispose();
        _server = null;
    }

    public void LoseData()
    {
        Stop();
        new Disk().DeleteFolder(DataFolder);
    }

    public void Dispose() => LoseData();

    /// <summary>Without the game's context, awaited work goes on where it is instead of in a later frame.</summary>
    public static T RunAtOnce<T>(Func<T> work)
    {
        var context = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(null);
        try
        {
            return work();
        }
        finally
        {
            SynchronizationContext.SetSynchronizationContext(context);
        }
    }

    /// <summary>The line finds the real port, so a game that never calls costs no socket.</summary>
    private void TellAddress() => UrlManager.SetRoot(new Uri("http://127.0.0.1/"), IsShared);

    private static byte[] BodyOf(HttpResponseMessage response) => response.Content.ReadAsByteArrayAsync().Result;

    private void Tamper(string path, Func<Func<HttpResponseMessage>, Task<HttpResponseMessage>> answer, int times) =>
        _faults.Insert(0, new Fault(path, answer) { Times = times });

    private sealed record Fault(string Path, Func<Func<HttpResponseMessage>, Task<HttpResponseMessage>> Answer)
    {
        public int Times { get; set; }

        public bool Strikes(string path) => Times > 0 && (Path.Length == 0 || path == Path || (path[0] == '/' && path.Contains(Path)));
    }

    /// <summary>Frames take no real time in a test, so the frame waits for the net.</summary>
    private sealed class Line(TestServer server) : Network
    {
        public override Task Run(Func<Task> work) => RunAtOnce(async () => await work());

        public override Task<HttpResponseMessage> Send(HttpRequestMessage request, CancellationToken cancellation)
        {
            var path = request.RequestUri!.AbsolutePath.Replace(Api.BasePath, "");
            server.Requests.Add(path);
            if (server._faults.Find(fault => fault.Strikes(path)) is not { } fault)
            {
                return Task.FromResult(Ask());
            }

            fault.Times--;
            return fault.Answer(Ask).WaitAsync(cancellation);

            HttpResponseMessage Ask()
            {
                request.RequestUri = new Uri(server.Address, request.RequestUri.PathAndQuery);
                var response = base.Send(request, cancellation).GetAwaiter().GetResult();
                response.Content.LoadIntoBufferAsync().GetAwaiter().GetResult();
                return response;
            }
        }

        public override Task<bool> OpenBrowser(Uri address)
        {
            server.OpenedPages.Add(address.AbsoluteUri);
            return Task.FromResult(server.HasBrowser);
        }
    }

    private sealed class TestClock : TimeProvider
    {
        public TimeSpan Ahead { get; set; }

        public override long TimestampFrequency => Time.Clock.TimestampFrequency;

        public override DateTimeOffset GetUtcNow() => Time.Clock.GetUtcNow() + Ahead;

        public override long GetTimestamp() => Time.Clock.GetTimestamp();
    }

    private sealed class BrokenStream(byte[] whole) : MemoryStream(whole, 0, whole.Length / 2)
    {
        public override ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancellationToken = default) =>
            Position < Length ? new(Read(buffer.Span)) : throw new IOException("The response ended prematurely.");
    }
}
