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
            UrlManager.SetRoot(Uri.TryCreate(text, UriKind.Absolute, out var address) && address.Scheme is "http" or "https"
                ? address
                : throw new ServerStartException($"{Variable} is '{text}'. Write an address such as http://127.0.0.1:28471."));
            return null;
        }

        var data = Path.Combine(PlatformUtility.GetWritablePath(), "Server");
        var settings = new ServerSettings(data, Resources.FullPath(ServedFiles.Folder), ServerClock.FromEnvironment(), Console.Error.WriteLine);
        var server = GameServer.OnLoopback(settings);
        UrlManager.SetRoot(server.Address);
        Task.Run(server.Start).ContinueWith(
            static start => Console.Error.WriteLine($"The game's server did not start: {start.Exception}"), TaskContinuationOptions.OnlyOnFaulted);
        return server;
    }
}
