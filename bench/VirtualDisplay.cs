using System.Diagnostics;

namespace Brindlecourt.Bench;

/// <summary>A display for the processes that are started from here, on a Linux machine that has none.</summary>
internal sealed class VirtualDisplay : IDisposable
{
    private readonly Process? _server;

    public VirtualDisplay()
    {
        if (!OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 })
        {
            return;
        }

        _server = Process.Start(new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 1400x1500x24 -nolisten tcp -noreset")
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        Environment.SetEnvironmentVariable("DISPLAY", $":{_server.StandardOutput.ReadLine()}");
        Environment.SetEnvironmentVariable("SDL_AUDIODRIVER", "dummy");
    }

    public void Dispose()
    {
        _server?.Kill();
        _server?.Dispose();
    }
}
