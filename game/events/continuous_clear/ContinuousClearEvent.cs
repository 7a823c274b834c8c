namespace Brindlecourt;

/// <summary>The Teacup Tower: it begins and ends without a window.</summary>
public sealed class ContinuousClearEvent : LiveEvent
{
    public override void Register(HomePresenter home)
    {
        var (accessor, now) = (UserDataAccessorManager.ContinuousClearEventDataAccessor, ServerTime.UnixTimeNow);
        accessor.FinishAllClosedEvents(now);
        accessor.StartEventIfNeeded(now);
    }
}
