/*
 * Plays an effect for one use of the pooled object: Play listens for the end, and OnStopped tells
 * the caller and releases.
 */
namespace Brindlecourt;

/// <summary>A pooled particle effect that goes back to its pool when its last particle has gone.</summary>
public class ReuseParticlePlayer : ReuseBehaviour
{
    [FromTemplate] protected ParticleSystem _particleSystem = null!;

    private Action<ReuseParticlePlayer>? _callback;

    public ParticleSystem ParticleSystem => _particleSystem;

    public void SetLoop(bool isLoop)
    {
        var systems = new List<ParticleSystem>();
        _particleSystem.Object.GetAllBelow(systems);
        foreach (var system in systems)
        {
            system.Loops = isLoop;
        }
    }

    public void Play(Action<ReuseParticlePlayer>? callback = null)
    {
        _callback = callback;
        // Removed first, so that a second Play before the end does not subscribe twice.
        _particleSystem.Stopped -= OnStopped;
        _particleSystem.Stopped += OnStopped;
        _particleSystem.Play();
    }

    private void OnStopped(ParticleSystem system)
    {
        _particleSystem.Stopped -= OnStopped;
        // Forgotten before the call, so the pooled object does not hold on to its last user.
        var callback = _callback;
        _callback = null;
        callback?.Invoke(this);
        Release();
    }
}
