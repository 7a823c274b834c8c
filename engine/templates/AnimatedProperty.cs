using System.Numerics;
using System.Reflection;

namespace Brindlecourt.Engine;

/// <summary>The values that animations can change.</summary>
internal static class AnimatedProperty
{
    private static readonly string[] Names = ["place", "x", "y", "scale", "turn", "color", "alpha", "picture", "active"];

    /// <param name="path">The object's path below the animator's object.</param>
    /// <param name="property">One of the common names, or "Component.property".</param>
    /// <exception cref="FormatException">The property or its keys are wrong; the message says what would be right.</exception>
    public static AnimationTrack MakeTrack(string path, string property, string keys) => property switch
    {
        "place" => OnObject<Vector2>(path, keys, static (target, value) => SetPlace(target, value)),
        "x" => OnObject<float>(path, keys, static (target, value) => SetPlace(target, GetPlace(target) with { X = value })),
        "y" => OnObject<float>(path, keys, static (target, value) => SetPlace(target, GetPlace(target) with { Y = value })),
        "scale" => OnObject<Vector2>(path, keys, static (target, value) => target.LocalScale = value),
        "turn" => OnObject<float>(path, keys, static (target, value) => target.LocalAngle = value),
        "active" => OnObject<bool>(path, keys, static (target, value) => target.SetActive(value)),
        "color" => OnComponent<IColored, Color>(path, keys, static (target, value) => target.Color = value),
        "alpha" => OnComponent<IColored, float>(path, keys, static (target, value) => target.Color = target.Color.WithAlpha(value)),
        "picture" => OnComponent<IPictured, Sprite>(path, keys, static (target, value) => target.Sprite = value),
        _ => OnOther(path, keys, property),
    };

    private static AnimationTrack<SceneObject, T> OnObject<T>(string path, string keys, Action<SceneObject, T> write) =>
        new(path, static target => target, write, Course<T>.Parse(keys));

    private static AnimationTrack<TComponent, T> OnComponent<TComponent, T>(string path, string keys, Action<TComponent, T> write)
        where TComponent : class =>
        new(path, static target => target.Get<TComponent>(), write, Course<T>.Parse(keys));

    private static Vector2 GetPlace(SceneObject target) => target.Area?.AnchoredPosition ?? target.LocalPosition;

    private static void SetPlace(SceneObject target, Vector2 place)
    {
        if (target.Area is { } area)
        {
            area.AnchoredPosition = place;
        }
        else
        {
            target.LocalPosition = place;
        }
    }

    private static AnimationTrack OnOther(string path, string keys, string property)
    {
        var found = property.Split('.') is [var component, { Length: > 0 } name]
            ? TemplateTypes.Find(component)?.GetProperty(char.ToUpperInvariant(name[0]) + name[1..])
            : null;
        if (found?.SetMethod is not { IsPublic: true } setter)
        {
            throw new FormatException(
                $"Nothing can animate '{property}'. Known are {string.Join(", ", Names)} and what components have, such as 'SpriteMask.alphaCutoff'.");
        }

        var make = typeof(AnimatedProperty).GetMethod(nameof(OnSetter), BindingFlags.NonPublic | BindingFlags.Static)!;
        return (AnimationTrack)make.MakeGenericMethod(found.ReflectedType!, found.PropertyType)
            .Invoke(null, BindingFlags.DoNotWrapExceptions, null, [path, keys, setter], null)!;
    }

    private static AnimationTrack OnSetter<TComponent, T>(string path, string keys, MethodInfo setter)
        where TComponent : class => OnComponent(path, keys, setter.CreateDelegate<Action<TComponent, T>>());
}
