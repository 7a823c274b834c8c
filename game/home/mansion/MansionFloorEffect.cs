namespace Brindlecourt;

/// <summary>Particles at a window, which take their object with them when they are over.</summary>
public sealed class MansionFloorEffect : Behaviour
{
    private readonly List<ParticleSystem> _particles = [];

    protected override void OnCreate() => Object.GetAllBelow(_particles);

    protected override void OnUpdate()
    {
        if (!_particles.Exists(static particles => particles.IsPlaying))
        {
            Object.Destroy();
        }
    }

    /// <summary>Or it would play again when the player comes back to the mansion.</summary>
    protected override void OnDisabled() => Object.Destroy();
}
