using System.Runtime;
using Brindlecourt.Server;

namespace Brindlecourt.App;

/// <summary>The start of the game, which the benchmark goes through as well.</summary>
internal static class Launch
{
    /// <summary>All that needs neither a world nor a window.</summary>
    /// <inheritdoc cref="ServerChoice.TryStart"/>
    public static bool TryPrepare(out GameServer? builtIn)
    {
        // Some code cannot be compiled by the build. Another core does that ahead, in the order that the last start noted.
        ProfileOptimization.SetProfileRoot(PlatformUtility.GetWritablePath());
        ProfileOptimization.StartProfile("Startup.profile");
        if (!ServerChoice.TryStart(out builtIn))
        {
            return false;
        }

        GameContent.Open();
        BundleCache.UseDownloadsOnly();

        _ = Task.Factory.StartNew(WarmUp.Run, TaskCreationOptions.LongRunning);
        return true;
    }

    /// <summary>Once there is a world.</summary>
    public static void Begin()
    {
        AtStartupInitializer.Initialize();
        Scenes.Load(SceneName.First);
    }
}
