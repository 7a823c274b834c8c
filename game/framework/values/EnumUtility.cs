namespace Brindlecourt;

/// <summary>Lists, draws and converts the members of enumerations.</summary>
public static class EnumUtility
{
    public static int GetTypeNum<T>()
        where T : struct, Enum => Members<T>.InOrder.Length;

    public static List<T> GetAllInList<T>()
        where T : struct, Enum => [.. Members<T>.InOrder];

    public static void ExcuteActionInAllValue<T>(Action<T> action)
        where T : struct, Enum => Array.ForEach(Members<T>.InOrder, action);

    public static bool ContainsKey<T>(string tagetKey)
        where T : struct, Enum => Enum.IsDefined(typeof(T), tagetKey);

    public static T KeyToType<T>(string targetKey)
        where T : struct, Enum => Enum.Parse<T>(targetKey);

    public static T NoToType<T>(int targetNo)
        where T : struct, Enum => (T)Enum.ToObject(typeof(T), targetNo);

    /// <summary>Only for enumerations that count up from 0.</summary>
    public static T GetRandom<T>()
        where T : struct, Enum => NoToType<T>(Chance.Range(0, GetTypeNum<T>()));

    /// <summary>Finds the member of the same name in another enumeration.</summary>
    public static bool ConvertIfNeeded<T1, T2>(T1 t1, out T2 t2)
        where T1 : struct, Enum
        where T2 : struct, Enum
    {
        var name = t1.ToString();
        var isKnown = ContainsKey<T2>(name);
        t2 = isKnown ? KeyToType<T2>(name) : default;
        return isKnown;
    }

    private static class Members<T>
        where T : struct, Enum
    {
        // The runtime lists negative members last.
        public static readonly T[] InOrder = [.. Enum.GetValues<T>().Order()];
    }
}
