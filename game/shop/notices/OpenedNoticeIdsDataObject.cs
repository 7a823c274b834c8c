namespace Brindlecourt;

/// <summary>The notices that the player has seen.</summary>
public sealed class OpenedNoticeIdsDataObject() : IdSetDataObject(UserDataKey.OPENED_NOTICE_IDS)
{
    public bool IsOpened(int id) => Contains(id);
}
