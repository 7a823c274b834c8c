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

if (!SaveFile.Claim() && SecondStart.TryShowFirst())
{
    return 0;
}

if (!Launch.TryPrepare(out var builtInServer))
{
    return 2;
}

using var server = builtInServer;
using var world = new World(TimeProvider.System);
using var window = new DesktopWindow("Brindlecourt", Pictures.Get("icon/window"), WindowMemory.Read());
using var secondStart = new SecondStart(window.ComeForward);
Launch.Begin();
if (args is [_, var file])
{
    ScriptPlayer.Play(file, window);
}

window.Run();
WindowMemory.Write(window.Shape);
return Environment.ExitCode;
