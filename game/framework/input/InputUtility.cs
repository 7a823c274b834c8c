namespace Brindlecourt;

/// <summary>Where the player touches the screen, and how far that is on the real one.</summary>
public static class InputUtility
{
    private const float CentimetersPerInch = 2.54f;

    public static bool IsClickingOrTouching() => Pointer.Touches.Count > 0;

    /// <summary>Only while there is a touch.</summary>
    public static Vector2 GetClickingOrTouchingPosition() => Pointer.Touches[0].Position;

    /// <summary>How far the pointer has moved since the event before.</summary>
    public static float CalcDeltaCentimeter(PointerEvent eventData) => eventData.Delta.Length() * CentimetersPerInch / Screen.DotsPerInch;

    public static float CalcCentimeterToPixels(float centimeter) => Screen.DotsPerInch * centimeter / CentimetersPerInch;
}
