using System.Reflection;

namespace Brindlecourt.Engine;

/// <summary>Calls a method by name at a moment of an animation.</summary>
/// <param name="Text">Handed over when the method takes a text.</param>
internal sealed record AnimationCall(float Time, string Method, string? Text)
{
    private static readonly Dictionary<(Type, string), MethodInfo?> Methods = [];

    /// <summary>Asks the components of the animator's object first, then those above it.</summary>
    public void Run(Animator animator)
    {
        for (var current = animator.Object; current is not null; current = current.Parent)
        {
            foreach (var component in current.Components)
            {
                // Animators play what their states and rules say; a call of Play means a sound.
                if (component.IsAlive && component is not Animator && Find(component.GetType()) is { } method)
                {
                    World.Guard(component, (method, Text), static (component, call) => Run(component, call.method, call.Text));
                    return;
                }
            }
        }

        Log.Error($"The animation of {animator.Object} calls {Method}, but no component on it or above it has such a method.");
    }

    private static void Run(Behaviour component, MethodInfo method, string? text)
    {
        if (method.GetParameters().Length == 0)
        {
            method.CreateDelegate<Action>(component)();
        }
        else
        {
            method.CreateDelegate<Action<string>>(component)(text ?? "");
        }
    }

    private MethodInfo? Find(Type type)
    {
        if (!Methods.TryGetValue((type, Method), out var method))
        {
            const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
            method = type.GetMethod(Method, Any, Text is null ? [] : [typeof(string)]);

            // What every component has is the engine's own business.
            method = method?.DeclaringType == typeof(Behaviour) ? null : method;
            Methods[(type, Method)] = method;
        }

        return method;
    }
}
