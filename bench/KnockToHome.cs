using System.Diagnostics;
using System.Net;
using Brindlecourt.Engine;
using Brindlecourt.Server;

namespace Brindlecourt.Bench;

/// <summary>How long a player waits from the knock until the home is uncovered, with its fades, in real time and without a window.</summary>
internal static class KnockToHome
{
    private const float FrameSeconds = 1f / 60f;
    private const int LongestWaitSeconds = 60;

    /// <param name="folder">An empty one for a first visit, which registers and downloads; the same again for a later one.</param>
    public static double Measure(string folder)
    {
        var formerFolder = PlatformUtility.GetWritablePath();
        PlatformUtility.SetWritablePath(folder);
        var settings = new ServerSettings(Path.Combine(folder, "Server"), Resources.FullPath(ServedFiles.Folder), TimeProvider.System, Console.Error.WriteLine);
        try
        {
            using var server = new GameServer(settings, new IPEndPoint(IPAddress.Loopback, 0));
            using var world = new World(TimeProvider.System);
            server.Start();
            GameContent.Open();
            UrlManager.SetRoot(server.Address);
            AtStartupInitializer.Initialize();
            UserDataAccessorManager.ProfileDataAccessor.UpdateConfirmedTermsOfServiceVersion(TermsOfServiceConfirmDialog.CurrentVersion);
            UserDataAccessorManager.ProfileDataAccessor.FinishBackupRemind();
            Scenes.Load(SceneName.Title);
            RunUntil(static () => Time.Now > 1);

            World.Find<TitleScreenTouchArea>()!.OnClicked!();
            return RunUntil(static () => Scenes.CurrentName == SceneName.MyRoom && !SceneNavigator.Instance.IsTransition);
        }
        finally
        {
            PlatformUtility.SetWritablePath(formerFolder);
        }
    }

    /// <returns>The seconds that it took.</returns>
    private static double RunUntil(Func<bool> condition)
    {
        var watch = Stopwatch.StartNew();
        for (var frame = 1; !condition(); frame++)
        {
            if (watch.Elapsed.TotalSeconds > LongestWaitSeconds)
            {
                throw new TimeoutException("The knock does not lead home.");
            }

            SpinWait.SpinUntil(() => watch.Elapsed.TotalSeconds >= frame * FrameSeconds);
            World.Current.Step(FrameSeconds);
        }

        return watch.Elapsed.TotalSeconds;
    }
}
