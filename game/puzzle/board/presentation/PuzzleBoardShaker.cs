namespace Brindlecourt;

/// <summary>
/// Lets the ground tremble: it moves the camera, so that nothing on the board loses its place. What comes during a tremor makes it
/// stronger.
/// </summary>
public sealed class PuzzleBoardShaker : SingletonBehaviour<PuzzleBoardShaker>
{
    /// <summary>In units. More would be hard to look at.</summary>
    private const float GreatestStrength = 0.2f;

    /// <summary>What a tremor loses in a second: as a share of itself, and at least.</summary>
    private const float RelativeLoss = 5f;
    private const float LeastLoss = 0.1f;

    // Swings a second. They never meet, so that it does not look like a circle.
    private const float SwingsX = 13f;
    private const float SwingsY = 17f;

    private float _strength;

    /// <param name="strength">How far the first jolt goes, in units.</param>
    public void Shake(float strength) => _strength = Math.Min(_strength + strength, GreatestStrength);

    protected override void OnUpdate()
    {
        if (_strength > 0f)
        {
            _strength = Math.Max(0f, _strength - (Math.Max(LeastLoss, _strength * RelativeLoss) * Time.Delta));
            var time = (float)(Time.Now % 1.0) * MathF.Tau;
            Object.LocalPosition = new Vector2(MathF.Sin(time * SwingsX), MathF.Sin(time * SwingsY)) * _strength;
        }
    }
}
