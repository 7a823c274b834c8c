namespace Brindlecourt;

/// <summary>A flying swarm of particles, such as the one from a bomb to the eraser gauge.</summary>
public sealed class ToGoalParticlePlayer : PuzzleReuseParticlePlayer
{
    private readonly List<ParticleSystem> _flyingSystems = [];
    private FlyingObjectInfo? _flyingInfo;
    private Action? _arriveAction;
    private Action<ToGoalParticlePlayer>? _callback;

    public override void Init(Action<ReuseBehaviour> releaseAction)
    {
        base.Init(releaseAction);
        _flyingInfo = null;
    }

    /// <summary>Sets out from where the effect was played. The last particles still glow after the arrival.</summary>
    public void Init(FlyingObjectInfo setting, Vector2 goal, Action? arriveAction, Action<ToGoalParticlePlayer>? callback)
    {
        _arriveAction = arriveAction;
        _callback = callback;
        SetLoop(true);
        _flyingSystems.Clear();
        Object.GetAllBelow(_flyingSystems);
        _flyingInfo = setting.Clone();
        _flyingInfo.Init(Object, goal, SetColor, Color.White, Finish);
    }

    protected override void OnUpdate() => _flyingInfo?.Update();

    private void SetColor(Color color)
    {
        foreach (var system in _flyingSystems)
        {
            system.Color = color;
        }
    }

    private void Finish()
    {
        SetLoop(false);
        _flyingInfo = null;
        var (arriveAction, callback) = (_arriveAction, _callback);
        (_arriveAction, _callback) = (null, null);
        arriveAction?.Invoke();
        callback?.Invoke(this);
    }
}
