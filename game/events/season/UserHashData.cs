namespace Brindlecourt;

/// <summary>The levels of a season whose reward the player has taken.</summary>
public sealed class UserHashData(string saveKey) : IdSetDataObject(saveKey)
{
    public void Add(int id) => AddId(id);
}
