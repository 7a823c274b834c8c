using Brindlecourt.Server;

namespace Brindlecourt.App;

/// <summary>The server that the game talks to: the one inside it, unless the environment names another.</summary>
internal static class ServerChoice
{
    private const string Variable = "BRINDLECOURT_SERVER";

    /// <summary>Tells the game the address. Nothing waits for the server to be ready.</summary>
    /// <param name="builtIn">The server that was started for this game, if any.</param>
    /// <returns>False, after saying why, when the environment names no address or no time.</returns>
    public static bool TryStart(out GameServer? builtIn)
    {
        try
        {
            builtIn = Start();
            return true;
        }
        catch (ServerStartException exception)
        {
            Console.Error.WriteLine(exception.Message);
            builtIn = null;
            return false;
        }
    }

    private static GameServer? Start()
    {
        if (Environment.GetEnvironmentVariable(Variable) is { Length: > 0 } text)
        {
            UrlManager.SetRoot(
                Uri.TryCreate(text, UriKind.Absolute, out var address) && address is { Scheme: "http" or "https", PathAndQuery: "/" }
                    ? address
                    : throw new ServerStartException($"{Variable} is '{text}'. Write an address without a path, such as http://127.0.0.1:28471."),
                isServerShared: true);
            return null;
        }

        var data = Path.Combine(PlatformUtility.GetWritablePath(), "Server");
        var settings = new ServerSettings(data, Resources.FullPath(ServedFiles.Folder), ServerClock.FromEnvironment(), Console.Error.WriteLine);
        var server = GameServer.OnLoopback(settings);
        UrlManager.SetRoot(server.Address, isServerShared: false);
        Task.Run(() => StartAndCall(server)).ContinueWith(
            static start => Console.Error.WriteLine($"The game's server did not start: {start.Exception}"), TaskContinuationOptions.OnlyOnFaulted);
        return server;
    }

    /// <summary>The first call opens the database and sets up both ends, which the player's knock should not wait for.</summary>
    private static async Task StartAndCall(GameServer server)
    {
        server.Start();
        var path = Api.ApiRegistry[Api.ApiType.HealthCheck].path;
        using var client = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { BaseAddress = server.Address };
        client.DefaultRequestHeaders.Add(Api.SignatureHeader, ApiSignature.CalcContentHash(path, ""));
        try
        {
            await client.GetStringAsync(Api.BasePath + path);
        }
        catch (HttpRequestException)
        {
            // The game was closed meanwhile, or the server is under maintenance: the knock will tell.
        }
    }
}
