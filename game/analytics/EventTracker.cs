namespace Brindlecourt;

/// <summary>Hands the player's milestones to the attribution services on its object, unless the server has banned the player.</summary>
public sealed class EventTracker : SingletonBehaviour<EventTracker>
{
    private readonly List<IEventTrackerImpl> _impls = [];

    public override void Init()
    {
        Object.GetAllBelow(_impls);
        _impls.ForEach(static impl => impl.InitializeEventTracker());
    }

    public void SendRoomClearEvent(RoomMasterInfo? roomMaster)
    {
        if (roomMaster is not null)
        {
            Send(impl => impl.SendRoomClearEvent(roomMaster));
        }
    }

    public void SendPuzzleClearEvent(int stageNo) => Send(impl => impl.SendPuzzleClearEvent(stageNo));

    /// <summary>With the store's own price, currency and id of the order, after the game server has verified it.</summary>
    public void SendPurchaseEvent(decimal price, string currencyCode, string transactionId) =>
        Send(impl => impl.SendPurchaseEvent(price, currencyCode, transactionId));

    private void Send(Action<IEventTrackerImpl> send)
    {
        if (UserDataAccessorManager.ProfileDataAccessor.IsEnableAnalytics)
        {
            _impls.ForEach(send);
        }
    }
}
