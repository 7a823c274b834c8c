namespace Brindlecourt;

/// <summary>The flight of an uncovered hidden object, which shrinks by its size on the way to the goal display.</summary>
public sealed class FlyingHiddenObjectInfo
{
    [FromTemplate] private float _speed = 1f;
    [FromTemplate] private Curve _xCurve = null!;
    [FromTemplate] private Curve _yCurve = null!;
    [FromTemplate] private Curve _scaleCurveSmall = null!;
    [FromTemplate] private Curve _scaleCurveMidium = null!;
    [FromTemplate] private Curve _scaleCurveBig = null!;
    [FromTemplate] private Curve _alphaCurve = null!;
    [FromTemplate] private float _variation = 1f;

    /// <param name="sizeNo">0 for small, 1 for middle, 2 for big.</param>
    public FlyingObjectInfo GetFlyingObjectInfo(int sizeNo)
    {
        var scaleCurve = sizeNo switch
        {
            2 => _scaleCurveBig,
            1 => _scaleCurveMidium,
            _ => _scaleCurveSmall,
        };
        return new FlyingObjectInfo(_speed, _xCurve, _yCurve, scaleCurve, _alphaCurve, _variation);
    }
}
