namespace Brindlecourt;

/// <summary>The levels of a season whose reward was taken.</summary>
public sealed class UserHashData(string saveKey) : IdSetDataObject(saveKey)
{
    public void Clear() => RemoveUnnecessaryIds([]);
}
