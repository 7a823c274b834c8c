namespace Brindlecourt;

/// <summary>Gives back what is only kept to save time.</summary>
public static partial class CacheUtility
{
    /// <summary>It takes several frames: for moments behind a fade, and for emergencies.</summary>
    public static void ClearMemory()
    {
        TextureMemory.FreeUnused();
        GC.Collect();
    }
}
