using System.Reflection;
using System.Runtime.InteropServices;

namespace Brindlecourt;

/// <summary>What the program, the machine and its system call themselves. Nothing here names a person.</summary>
public static class DeviceInfo
{
    /// <summary>Three numbers, such as 1.4.2.</summary>
    public static string ApplicationVersion { get; internal set; } =
        typeof(DeviceInfo).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()!.InformationalVersion;

    public static string Model => $"PC {RuntimeInformation.OSArchitecture}";

    public static string OperatingSystem => RuntimeInformation.OSDescription;
}
