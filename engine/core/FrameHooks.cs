using System.Reflection;

namespace Brindlecourt.Engine;

/// <summary>Which phases of the frame a type of component takes part in: those whose hook it overrides.</summary>
internal readonly record struct FrameHooks(bool HasUpdate, bool HasAnimate, bool HasLayout)
{
    private static readonly Dictionary<Type, FrameHooks> Known = [];

    public static FrameHooks Of(Type type)
    {
        if (!Known.TryGetValue(type, out var hooks))
        {
            hooks = new FrameHooks(
                Overrides(type, nameof(Behaviour.OnUpdate)),
                Overrides(type, nameof(Behaviour.OnAnimate)),
                Overrides(type, nameof(Behaviour.OnLayout)));
            Known[type] = hooks;
        }

        return hooks;
    }

    private static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public)!.DeclaringType != typeof(Behaviour);
}
