using System.Runtime.InteropServices;

namespace Brindlecourt.Engine.Desktop;

/// <summary>Where textures lie without a graphics card. On Linux it keeps the holes that they leave, and grows with every room.</summary>
internal static partial class NativeHeap
{
    private static readonly bool CanTrim =
        OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out _);

    /// <summary>Gives the holes back to the system, away from the game's thread.</summary>
    public static void Trim()
    {
        if (CanTrim)
        {
            Task.Run(static () => MallocTrim(0));
        }
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int MallocTrim(nuint keep);
}
