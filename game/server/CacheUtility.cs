namespace Brindlecourt;

/// <summary>Gives back what is only kept to save time.</summary>
public static class CacheUtility
{
    public static void ClearMemory() => GC.Collect();
}
