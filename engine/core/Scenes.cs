namespace Brindlecourt.Engine;

/// <summary>Which scene is shown. A change takes effect at the end of the frame.</summary>
public static class Scenes
{
    private static readonly Dictionary<string, Action> Builders = [];
    private static string? _next;

    /// <summary>The scene shown, also while its successor is asked for; "" before the first.</summary>
    public static string CurrentName { get; private set; } = "";

    /// <summary>Makes a scene's objects. Without one, a scene comes from the template "Scene/" + its name.</summary>
    public static void Define(string name, Action build) => Builders[name] = build;

    public static void Load(string name) => _next = name;

    internal static void Reset()
    {
        Builders.Clear();
        _next = null;
        CurrentName = "";
    }

    internal static void ChangeIfAsked()
    {
        if (_next is not { } name)
        {
            return;
        }

        _next = null;
        World.Current.EndScene();
        CurrentName = name;
        Time.ForgiveLoading();
        World.Guard(name, static name =>
        {
            if (Builders.TryGetValue(name, out var build))
            {
                build();
            }
            else
            {
                Templates.Make("Scene/" + name);
            }
        });
    }
}
