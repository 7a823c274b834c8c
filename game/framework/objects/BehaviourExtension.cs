using System.Collections;

namespace Brindlecourt;

/// <summary>Routines that call something after a while of game time.</summary>
public static class BehaviourExtension
{
    public static IEnumerator DelayMethod(this Behaviour owner, float waitTime, Action action)
    {
        yield return Wait.Seconds(waitTime);
        action();
    }

    public static IEnumerator DelayMethod<T>(this Behaviour owner, float waitTime, Action<T> action, T t) =>
        owner.DelayMethod(waitTime, () => action(t));

    public static IEnumerator DelayMethod<T1, T2, T3, T4>(
        this Behaviour owner, float waitTime, Action<T1, T2, T3, T4> action, T1 t1, T2 t2, T3 t3, T4 t4) =>
        owner.DelayMethod(waitTime, () => action(t1, t2, t3, t4));
}
