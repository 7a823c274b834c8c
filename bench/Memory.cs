using System.Diagnostics;
using Brindlecourt.Engine;

namespace Brindlecourt.Bench;

internal static class Memory
{
    /// <summary>With the two smaller copies of each texture.</summary>
    public static double TextureMegabytes =>
        TextureMemory.InUse.Sum(texture => texture.Width * texture.Height * 4.0) * (1 + (1 / 4.0) + (1 / 16.0)) / 1e6;

    /// <summary>Of the process so far. Without a graphics card the textures are part of it.</summary>
    public static double PeakMegabytes => Process.GetCurrentProcess().PeakWorkingSet64 / 1e6;
}
