namespace Brindlecourt;

/// <summary>Tells the map which presents are gone.</summary>
public interface IBalloonEventRewardReceiveChecker
{
    bool IsRewardReceived(int stage);
}
