namespace Brindlecourt;

/// <summary>A service that hears of the milestones of <see cref="EventTracker"/>.</summary>
public interface IEventTrackerImpl
{
    void InitializeEventTracker();

    void SendRoomClearEvent(RoomMasterInfo roomMaster);

    void SendPuzzleClearEvent(int stageNo);

    void SendPurchaseEvent(decimal price, string currencyCode, string transactionId);
}
