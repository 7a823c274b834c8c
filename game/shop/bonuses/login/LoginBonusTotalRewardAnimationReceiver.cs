namespace Brindlecourt;

/// <summary>Lets the spark's animation end its trail.</summary>
public sealed class LoginBonusTotalRewardAnimationReceiver : Behaviour
{
    public void StopEmit()
    {
        var emitters = new List<ParticleSystem>();
        Object.GetAllBelow(emitters);
        emitters.ForEach(static emitter => emitter.Stop());
    }
}
