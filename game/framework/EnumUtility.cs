namespace Brindlecourt;

/// <summary>Relates enumerations to each other by name.</summary>
public static class EnumUtility
{
    public static bool ConvertIfNeeded<T1, T2>(T1 t1, out T2 t2)
        where T1 : struct, Enum
        where T2 : struct, Enum => Enum.TryParse(t1.ToString(), out t2);
}
