namespace Brindlecourt.Engine;

/// <summary>A point of a <see cref="Curve"/>, with the slopes at which the curve comes in and goes on.</summary>
/// <param name="SlopeOut">Infinite to keep the value until the next key and jump there.</param>
public readonly record struct CurveKey(float Time, float Value, float SlopeIn, float SlopeOut);
