namespace Brindlecourt;

/// <summary>A pooled picture that flies over everything to the place where it is counted, with a trail of particles.</summary>
public class ToGoalProduction : ReuseBehaviour
{
    private const int OrderInUI = 100;

    [FromTemplate] protected SpriteRenderer _spriteRenderer = null!;

    private Action? _callback;
    private ReuseParticlePlayer? _particleOfFlying;
    private SceneObject? _particleOfFlyingParent;
    private FlyingObjectInfo? _flyingInfo;

    /// <summary>The board that does not rest before it has arrived.</summary>
    public PuzzleStage? Stage { get; set; }

    public bool IsFlying => _flyingInfo is not null;

    public override void Init(Action<ReuseBehaviour> releaseAction)
    {
        base.Init(releaseAction);
        Object.LocalScale = Vector2.One;
        _spriteRenderer.Color = Color.White;
        _flyingInfo = null;
    }

    public void Init(int additionalSortingOrder) => InitRenderer(_spriteRenderer, additionalSortingOrder);

    public void BeginMove(FlyingObjectInfo setting, Vector2 goal, Action? callback)
    {
        _callback = callback;
        _flyingInfo = setting.Clone();
        _flyingInfo.Init(Object, goal, UpdateSpriteRendererColor, _spriteRenderer.Color, FinishMove);
    }

    protected static void InitRenderer(SpriteRenderer renderer, int additionalSortingOrder)
    {
        renderer.SortingLayer = SortingLayer.UI;
        renderer.SortingOrder = OrderInUI + additionalSortingOrder;
    }

    protected override void OnUpdate() => _flyingInfo?.Update();

    /// <summary>
    /// Hangs a particle effect on to the picture for the whole flight. Ask for it when the picture shows, for particles rest when
    /// hidden.
    /// </summary>
    protected ReuseParticlePlayer CreateParticleOfFlying(PuzzleParticleType particleType)
    {
        _particleOfFlying = PuzzleProductionGenerator.Instance.PlayParticle(particleType, Object.Position);
        _particleOfFlying.SetLoop(true);
        _particleOfFlyingParent = _particleOfFlying.Object.Parent;
        _particleOfFlying.Object.SetParent(Object);
        return _particleOfFlying;
    }

    protected virtual void UpdateSpriteRendererColor(Color color) => _spriteRenderer.Color = color;

    /// <summary>Arrived: the trail dies out where it is, and the picture goes back to its pool.</summary>
    protected virtual void FinishMove()
    {
        // Unless all effects were ended meanwhile, and this one may trail somebody else by now.
        if (_particleOfFlying is { IsAlive: true } particle && particle.Object.Parent == Object)
        {
            particle.ParticleSystem.Stop();
            particle.Object.SetParent(_particleOfFlyingParent);
        }

        _particleOfFlying = null;
        _flyingInfo = null;
        var callback = _callback;
        _callback = null;
        callback?.Invoke();
        Release();
    }
}
