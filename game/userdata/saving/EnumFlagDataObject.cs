namespace Brindlecourt;

/// <summary>One saved flag for each member of an enumeration. The keys end in the members' names.</summary>
public sealed class EnumFlagDataObject<T>(string saveKey)
    where T : struct, Enum
{
    private readonly Dictionary<T, FlagUserDataObject> _flags = EnumUtility.GetAllInList<T>()
        .ToDictionary(member => member, member => new FlagUserDataObject($"{saveKey}_{member}", false));

    public bool IsEnabled(T member) => _flags[member].IsEnabled();

    public void Enable(T member) => _flags[member].SetState(true);

    public void Reset()
    {
        foreach (var flag in _flags.Values)
        {
            flag.SetState(false);
        }
    }
}
