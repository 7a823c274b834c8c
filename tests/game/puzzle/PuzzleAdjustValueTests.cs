namespace Brindlecourt.Tests;

public sealed class PuzzleAdjustValueTests : IDisposable
{
    private static readonly FlyingObjectInfo FlightWithoutSpeed = new(0f, Curve.Linear, Curve.Linear, Curve.Linear, Curve.Linear, 0f);

    private readonly TestWorld _world = new() { ExpectsErrors = true };

    public PuzzleAdjustValueTests()
    {
        Pictures.Open(Resources.FullPath("pictures"));
        Templates.Register(typeof(PuzzleAdjustValue).Assembly);
    }

    public void Dispose() => _world.Dispose();

    // Each of these would leave something hanging in mid-air.
    [Theory]
    [InlineData("PieceFallingAnimationCurve", "0 0, 1 20")]
    [InlineData("PieceBounceAnimationCurve", "0 0, 1 1")]
    [InlineData("PieceSwapAnimationCurve", "ThereAndBack")]
    [InlineData("ToGoalInfo", null)]
    public void Wrong_values_are_refused_when_the_scene_loads(string name, string? curve)
    {
        var scene = new SceneObject("scene");
        scene.SetActive(false);
        var values = Templates.Make<PuzzleAdjustValue>("Prefab/Puzzle/PuzzleAdjustValue", scene);
        typeof(PuzzleAdjustValue).GetProperty(name)!.SetValue(values, curve is null ? FlightWithoutSpeed : Curve.Parse(curve));
        scene.SetActive(true);
        Assert.Contains(name, Assert.Single(_world.Errors).InnerException!.Message, StringComparison.Ordinal);
    }
}
