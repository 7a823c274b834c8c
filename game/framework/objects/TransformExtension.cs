namespace Brindlecourt;

/// <summary>Short forms for placing objects and making new ones below them.</summary>
public static class TransformExtension
{
    /// <summary>To the origin of the world, whatever the parent's place.</summary>
    public static void Reset(this SceneObject transform)
    {
        transform.Position = Vector2.Zero;
        transform.Angle = 0f;
        transform.LocalScale = Vector2.One;
    }

    public static void ResetInLocal(this SceneObject transform)
    {
        transform.LocalPosition = Vector2.Zero;
        transform.LocalAngle = 0f;
        transform.LocalScale = Vector2.One;
    }

    public static void SetPositionX(this SceneObject transform, float x) => transform.Position = transform.Position with { X = x };

    public static void SetLocalPositionX(this SceneObject transform, float x) =>
        transform.LocalPosition = transform.LocalPosition with { X = x };

    public static void SetLocalPositionY(this SceneObject transform, float y) =>
        transform.LocalPosition = transform.LocalPosition with { Y = y };

    public static void AddLoacalPositionX(this SceneObject transform, float x) => transform.LocalPosition += new Vector2(x, 0f);

    public static void AddLoacalPositionY(this SceneObject transform, float y) => transform.LocalPosition += new Vector2(0f, y);

    public static void SetLocalScaleX(this SceneObject transform, float x) => transform.LocalScale = transform.LocalScale with { X = x };

    public static void SetLocalScaleY(this SceneObject transform, float y) => transform.LocalScale = transform.LocalScale with { Y = y };

    public static void SetLocalEulerAngleZ(this SceneObject transform, float z) => transform.LocalAngle = z;

    /// <param name="forward">The side that is to face the target: (0, 1) for what points up, (1, 0) for what points right.</param>
    public static void LookAt2D(this SceneObject self, Vector2 target, Vector2 forward) =>
        self.Angle = self.GetForwardRotation2D(target, forward);

    /// <summary>The turn in the world, in degrees, that <see cref="LookAt2D"/> sets.</summary>
    public static float GetForwardRotation2D(this SceneObject self, Vector2 target, Vector2 forward)
    {
        var way = target - self.Position;
        return float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) - GetForwardDiffPoint(forward);
    }

    /// <summary>Hangs <paramref name="child"/> below this object, at the origin of the world.</summary>
    public static SceneObject SetChild(this SceneObject self, SceneObject child)
    {
        child.SetParent(self);
        child.Reset();
        return child;
    }

    public static SceneObject CreateChild(this SceneObject self, string childName) => self.SetChild(new SceneObject(childName));

    public static T CreateChild<T>(this SceneObject self, string childName)
        where T : Behaviour, new() => self.CreateChild(childName).AddComponent<T>();

    public static SceneObject CreateChildFromOriginal(this SceneObject self, SceneObject original) => self.SetChild(original.Copy());

    public static T CreateChildFromOriginal<T>(this SceneObject self, SceneObject original)
        where T : class => self.CreateChildFromOriginal(original).Get<T>()!;

    private static float GetForwardDiffPoint(Vector2 forward) => forward == Vector2.UnitY ? 90f : 0f;
}
