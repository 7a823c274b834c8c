namespace Brindlecourt;

/// <summary>The presents that the player has claimed. The server does not know them.</summary>
public sealed class PresentReceiveHistoryData() : IdSetDataObject(UserDataKey.PRESENT_RECEIVE_HISTORY)
{
    public bool IsReceived(int id) => Contains(id);
}
