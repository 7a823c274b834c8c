/*
 * Runs a GameServer from the command line until SIGINT or SIGTERM arrives. Main reads the
 * arguments, turns the URL into an end point, finds the packed content, starts the server and
 * waits. The exit code is 0 after a signal, 1 when the server cannot start and 2 for wrong
 * arguments.
 */
using System.Net;
using System.Net.Sockets;
using System.Runtime.InteropServices;

namespace Brindlecourt.Server;

/// <summary>The server as a program of its own, for several games.</summary>
internal static class StandaloneServer
{
    private const string Usage = "usage: gameserver --urls http://127.0.0.1:28471 --data FOLDER";

    private static async Task<int> Main(string[] args)
    {
        // The two options may come in either order, but nothing may be missing or added. Anything
        // else gives empty texts, which lead to the usage line below.
        var (url, data) = args switch
        {
            ["--urls", var first, "--data", var second] => (first, second),
            ["--data", var first, "--urls", var second] => (second, first),
            _ => ("", ""),
        };
        if (data.Length == 0 || ParseEndPoint(url) is not { } endPoint)
        {
            Console.Error.WriteLine(Usage);
            return 2;
        }

        try
        {
            var settings = new ServerSettings(Path.GetFullPath(data), FindContent(), ServerClock.FromEnvironment(), Console.Error.WriteLine);
            // The using disposes the server when WaitForSignal returns, or when Start throws.
            using var server = new GameServer(settings with { IsShared = true }, endPoint);
            server.Start();
            Console.WriteLine($"Serving {server.Address} from {settings.DataFolder}");
            await WaitForSignal();
            return 0;
        }
        catch (SocketException exception)
        {
            Console.Error.WriteLine($"Cannot listen on {url}: {exception.Message}");
            return 1;
        }
        catch (ServerStartException exception)
        {
            Console.Error.WriteLine(exception.Message);
            return 1;
        }
    }

    private static IPEndPoint? ParseEndPoint(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address is not { Scheme: "http", PathAndQuery: "/" })
        {
            return null;
        }

        // No name but localhost is resolved; other hosts must be IP addresses, or the result is
        // null.
        var host = address.Host == "localhost" ? "127.0.0.1" : address.DnsSafeHost;
        return IPAddress.TryParse(host, out var ip) ? new IPEndPoint(ip, address.Port) : null;
    }

    /// <summary>Beside the program when it is installed, in the build's output otherwise.</summary>
    private static string FindContent()
    {
        // Climbs from the program's folder to the root, and the nearest match wins. A content
        // folder that lacks the versions file is passed over.
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            var content = Path.Combine(folder.FullName, "content", ServedFiles.Folder);
            if (File.Exists(Path.Combine(content, ServedFiles.VersionsFile)))
            {
                return content;
            }
        }

        throw new ServerStartException($"No packed content beside {AppContext.BaseDirectory}. Build tools/content.");
    }

    private static async Task WaitForSignal()
    {
        // Without this option, TrySetResult would run the rest of Main inside the signal handler.
        var signalled = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        await signalled.Task;

        void End(PosixSignalContext signal)
        {
            // Cancelling the default action keeps the process alive long enough for Main to
            // dispose the server. TrySetResult, unlike SetResult, tolerates a second signal.
            signal.Cancel = true;
            signalled.TrySetResult();
        }
    }
}
