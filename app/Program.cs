using System.Runtime;
using Brindlecourt;
using Brindlecourt.App;
using Brindlecourt.Engine.Desktop;

if (args is not ([] or ["--script", _]))
{
    Console.Error.WriteLine("usage: Brindlecourt [--script FILE]");
    return 2;
}

AppDomain.CurrentDomain.UnhandledException += static (_, crash) => new CrashReporter().SendLog($"Crashed: {crash.ExceptionObject}");
Log.Written += static (level, text, exception) => Console.Error.WriteLine($"{level}: {text} {exception}".TrimEnd());

// Most of a start is compiling. Another core does it ahead, in the order that the last start noted.
ProfileOptimization.SetProfileRoot(PlatformUtility.GetWritablePath());
ProfileOptimization.StartProfile("Startup.profile");
if (!ServerChoice.TryStart(out var builtInServer))
{
    return 2;
}

using var server = builtInServer;
GameContent.Open();
BundleCache.UseDownloadsOnly();

// What the title needs and takes longest is made ready beside the opening of the window.
_ = Pictures.LoadAhead("title/", "chara/tamblin", "chara/rollo", "ui/");
_ = Task.Run(static () => PuzzleStageSetting.Clone(new PuzzleStageSetting()));

using var world = new World(TimeProvider.System);
using var window = new DesktopWindow("Brindlecourt", Pictures.Get("icon/window"));
AtStartupInitializer.Initialize();
Scenes.Load(SceneName.First);
if (args is [_, var file])
{
    ScriptPlayer.Play(file, window);
}

window.Run();
return Environment.ExitCode;
