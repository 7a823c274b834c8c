using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.HttpOverrides;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Brindlecourt.Server;

/// <summary>
/// The game server on its socket. It listens from the moment it is made, so its address can be handed out at once: a request
/// that comes before <see cref="Start"/> has finished waits in the socket's queue.
/// </summary>
public sealed class GameServer : IDisposable
{
    public const int DefaultPort = 28470;

    // Each may fill the memory with a backup that never ends.
    private const int MostConnections = 200;

    private readonly ServerSettings _settings;
    private readonly Socket _socket;
    private readonly Lock _life = new();
    private Database? _database;
    private WebApplication? _host;
    private bool _isDisposed;

    /// <param name="endPoint">Port 0 is any free one.</param>
    /// <exception cref="SocketException">The port is taken.</exception>
    public GameServer(ServerSettings settings, IPEndPoint endPoint)
    {
        _settings = settings;
        _socket = new Socket(endPoint.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
        try
        {
            _socket.Bind(endPoint);
            _socket.Listen();
        }
        catch (SocketException)
        {
            _socket.Dispose();
            throw;
        }

        Address = new Uri($"http://{_socket.LocalEndPoint}/");
    }

    public Uri Address { get; }

    /// <summary>The server of one game, which only this machine can reach.</summary>
    public static GameServer OnLoopback(ServerSettings settings)
    {
        try
        {
            return new GameServer(settings, new IPEndPoint(IPAddress.Loopback, DefaultPort));
        }
        catch (SocketException)
        {
            return new GameServer(settings, new IPEndPoint(IPAddress.Loopback, 0));
        }
    }

    /// <summary>Begins to answer, unless it does already. The first time takes a few tenths of a second; any thread may call it.</summary>
    /// <exception cref="ServerStartException">A shared server cannot open its database.</exception>
    public void Start()
    {
        lock (_life)
        {
            if (_host is not null || _isDisposed)
            {
                return;
            }

            _database = new Database(_settings);
            if (_settings.IsShared)
            {
                _database.OpenOrRefuse();
            }

            var operatorFile = new OperatorFile(_settings);
            var api = new ApiEndpoint(_settings, _database, operatorFile);
            var downloads = new Downloads(_settings, operatorFile);
            _host = BuildHost();
            if (_settings.IsShared)
            {
                // A TLS proxy on this machine calls for everybody, and says for whom.
                _host.UseForwardedHeaders(new ForwardedHeadersOptions { ForwardedHeaders = ForwardedHeaders.XForwardedFor | ForwardedHeaders.XForwardedProto });
            }

            _host.Run(context => IsApiCall(context.Request) ? api.Answer(context) : downloads.Answer(context));
            Task.Run(() => _host.StartAsync()).GetAwaiter().GetResult();
        }
    }

    public void Dispose()
    {
        lock (_life)
        {
            _isDisposed = true;
            if (_host is { } host)
            {
                // A token that is cancelled already: nobody waits for open connections.
                Task.Run(async () =>
                {
                    await host.StopAsync(new CancellationToken(canceled: true));
                    await host.DisposeAsync();
                }).GetAwaiter().GetResult();
            }

            _host = null;
            _socket.Dispose();
            _database?.Dispose();
        }
    }

    private static bool IsApiCall(HttpRequest request) =>
        request.Path.Value?.StartsWith(Api.BasePath, StringComparison.Ordinal) == true;

    private WebApplication BuildHost()
    {
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions { ContentRootPath = AppContext.BaseDirectory });
        builder.Services.AddSingleton<IHostLifetime, OwnedLifetime>();
        builder.WebHost
            .UseKestrelCore()
            .ConfigureKestrel(kestrel =>
            {
                kestrel.Limits.MaxConcurrentConnections = MostConnections;

                // Idle connections count too. A game and a proxy hang up earlier, or a call could be on its way meanwhile.
                kestrel.Limits.KeepAliveTimeout = TimeSpan.FromSeconds(20);
                kestrel.Listen(_socket.LocalEndPoint!);
            })
            .UseSockets(sockets => sockets.CreateBoundListenSocket = _ => _socket);
        return builder.Build();
    }

    /// <summary>In place of the console lifetime, which would swallow the SIGTERM that is meant for the game.</summary>
    private sealed class OwnedLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
