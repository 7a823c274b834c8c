namespace Brindlecourt;

/// <summary>Particles that rise from the picture of a look or a dirt, whenever an animation switches this object on.</summary>
public abstract class RoomObjectEffect : Behaviour
{
    protected const string Folder = "Prefab/MyRoom/Effect/";

    private readonly List<ParticleSystem> _particles = [];
    private SceneObject? _loadedEffects;

    public SceneObject GetOrCreateRoot()
    {
        if (_loadedEffects is null)
        {
            _loadedEffects = Templates.Make(GetEffectPath(), Object);
            _loadedEffects.GetAllBelow(_particles, includesInactive: true);
        }

        return _loadedEffects;
    }

    public void UpdateSpriteShape(SpriteRenderer spriteRenderer)
    {
        GetOrCreateRoot();
        _particles.ForEach(particles => particles.Source = spriteRenderer);
    }

    /// <summary>Particles that are under way live out their time.</summary>
    public void StopEmitter() => _particles.ForEach(static particles => particles.Stop());

    public bool IsPlaying() => _particles.Exists(static particles => particles.IsPlaying);

    protected abstract string GetEffectPath();
}

public enum RoomObjectEffectType
{
    Default,
    Large,
}
