/*
 * Each method pairs an object with a way to read, write and mix one of its values and makes a
 * tween of it. The Tween constructor enters it in the current world's list, so the call alone
 * starts it, and the returned tween is needed only to shape, stop or await it. The shared
 * TweenedValue fields hold no state of a single tween; the start value lives in each ValueTween,
 * read once when its delay is over.
 */
using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>The tweens that every object can do. Each starts from the value there is when it begins.</summary>
public static class Tweens
{
    /// <summary>
    /// Vector2.Lerp and float.Lerp do not clamp, so an ease may overshoot: at 1.1 a move from 0 to
    /// 10 writes 11.
    /// </summary>
    private static readonly TweenedValue<SceneObject, Vector2> Place =
        new(static target => target.Position, static (target, value) => target.Position = value, Vector2.Lerp);

    private static readonly TweenedValue<SceneObject, Vector2> LocalPlace =
        new(static target => target.LocalPosition, static (target, value) => target.LocalPosition = value, Vector2.Lerp);

    /// <summary>
    /// Each write takes the other axis from the present position, so MoveXTo and MoveYTo can run
    /// side by side on one object. Place writes both axes and would override either of them.
    /// </summary>
    private static readonly TweenedValue<SceneObject, float> PlaceX = new(
        static target => target.Position.X,
        static (target, value) => target.Position = target.Position with { X = value },
        float.Lerp);

    private static readonly TweenedValue<SceneObject, float> PlaceY = new(
        static target => target.Position.Y,
        static (target, value) => target.Position = target.Position with { Y = value },
        float.Lerp);

    private static readonly TweenedValue<SceneObject, float> LocalPlaceX = new(
        static target => target.LocalPosition.X,
        static (target, value) => target.LocalPosition = target.LocalPosition with { X = value },
        float.Lerp);

    private static readonly TweenedValue<SceneObject, float> LocalPlaceY = new(
        static target => target.LocalPosition.Y,
        static (target, value) => target.LocalPosition = target.LocalPosition with { Y = value },
        float.Lerp);

    private static readonly TweenedValue<SceneObject, Vector2> Size =
        new(static target => target.LocalScale, static (target, value) => target.LocalScale = value, Vector2.Lerp);

    /// <summary>
    /// Mixes the plain numbers without wrapping at 360. From 350 to 10 it passes 180 halfway; a
    /// goal of 370 takes the short way, with 360 halfway.
    /// </summary>
    private static readonly TweenedValue<SceneObject, float> Turn =
        new(static target => target.LocalAngle, static (target, value) => target.LocalAngle = value, float.Lerp);

    /// <summary>
    /// Typed by the interface rather than by a class, so that one instance serves every coloured
    /// behaviour. It writes the whole colour, alpha included.
    /// </summary>
    private static readonly TweenedValue<IColored, Color> Hue =
        new(static target => target.Color, static (target, value) => target.Color = value, Color.Lerp);

    /// <summary>
    /// Reads the colour afresh at each write and replaces only its alpha, so a change of hue made
    /// meanwhile is kept. Beside a running ColorTo both write the alpha, and the tween made later
    /// has the last word in each frame.
    /// </summary>
    private static readonly TweenedValue<IColored, float> Alpha =
        new(static target => target.Color.A, static (target, value) => target.Color = target.Color.WithAlpha(value), float.Lerp);

    /// <summary>
    /// The object is passed twice: as the owner, whose end also ends the tween, and as the thing
    /// that is changed. With 0 seconds the goal is written in the tween's first step, not inside
    /// this call.
    /// </summary>
    public static Tween MoveTo(this SceneObject target, Vector2 position, float seconds) =>
        new ValueTween<SceneObject, Vector2>(target, target, Place, position, seconds);

    public static Tween MoveXTo(this SceneObject target, float x, float seconds) =>
        new ValueTween<SceneObject, float>(target, target, PlaceX, x, seconds);

    public static Tween MoveYTo(this SceneObject target, float y, float seconds) =>
        new ValueTween<SceneObject, float>(target, target, PlaceY, y, seconds);

    /// <summary>
    /// When repeated, each pass begins again from the value noted at the very first start: 0 to 10
    /// played twice jumps back to 0 in between.
    /// </summary>
    public static Tween MoveLocalTo(this SceneObject target, Vector2 position, float seconds) =>
        new ValueTween<SceneObject, Vector2>(target, target, LocalPlace, position, seconds);

    public static Tween MoveLocalXTo(this SceneObject target, float x, float seconds) =>
        new ValueTween<SceneObject, float>(target, target, LocalPlaceX, x, seconds);

    public static Tween MoveLocalYTo(this SceneObject target, float y, float seconds) =>
        new ValueTween<SceneObject, float>(target, target, LocalPlaceY, y, seconds);

    public static Tween ScaleTo(this SceneObject target, Vector2 scale, float seconds) =>
        new ValueTween<SceneObject, Vector2>(target, target, Size, scale, seconds);

    /// <summary>
    /// The same factor on both axes: 2 leads to (2, 2), even from an uneven scale.
    /// </summary>
    public static Tween ScaleTo(this SceneObject target, float scale, float seconds) => target.ScaleTo(new Vector2(scale), seconds);

    /// <param name="angle">In degrees against the clock. More than 180 from the present angle goes the long way round.</param>
    public static Tween TurnTo(this SceneObject target, float angle, float seconds) =>
        new ValueTween<SceneObject, float>(target, target, Turn, angle, seconds);

    /// <summary>
    /// T has to be a Behaviour to supply the object that owns the tween, and IColored to supply the
    /// colour. The tween's life hangs on that object, not on the behaviour.
    /// </summary>
    public static Tween ColorTo<T>(this T target, Color color, float seconds)
        where T : Behaviour, IColored => new ValueTween<IColored, Color>(target.Object, target, Hue, color, seconds);

    public static Tween FadeTo<T>(this T target, float alpha, float seconds)
        where T : Behaviour, IColored => new ValueTween<IColored, float>(target.Object, target, Alpha, alpha, seconds);

    /// <param name="strength">How far the first jolt goes, in local units.</param>
    public static Tween Shake(this SceneObject target, float strength, int jolts, float seconds) =>
        new Shake(target, strength, Math.Max(1, jolts), seconds);

    /// <summary>Hands on every value on the way from <paramref name="start"/> to <paramref name="end"/>.</summary>
    public static Tween ChangeValue(this SceneObject owner, float start, float end, float seconds, Action<float> write) =>
        new ValueTween<Action<float>, float>(
            owner, write, new TweenedValue<Action<float>, float>(_ => start, static (write, value) => write(value), float.Lerp), end, seconds);

    /// <summary>Calls after a while, unless the object is gone by then.</summary>
    public static Tween CallAfter(this SceneObject owner, float seconds, Action action) =>
        new Sequence(owner).Pause(seconds).OnEnd(action);
}
