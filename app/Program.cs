using Brindlecourt;
using Brindlecourt.Engine;
using Brindlecourt.Engine.Desktop;

Log.Written += static (level, text, exception) =>
{
    if (level > Log.Level.Info)
    {
        Console.Error.WriteLine(exception is null ? text : $"{text}\n{exception}");
    }
};

using var world = new World(TimeProvider.System);
GameContent.Open();
AtStartupInitializer.Initialize();
Scenes.Load(SceneName.First);
using var window = new DesktopWindow("Brindlecourt");
window.Run();
