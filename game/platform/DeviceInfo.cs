using System.Reflection;
using System.Runtime.InteropServices;

namespace Brindlecourt;

/// <summary>What the program, the machine and its system call themselves. Nothing here names a person.</summary>
public static class DeviceInfo
{
    /// <summary>Three numbers, such as 1.4.2.</summary>
    public static string ApplicationVersion { get; internal set; } =
        typeof(DeviceInfo).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()!.InformationalVersion;

    /// <summary>"ja" on a Japanese system, else "en".</summary>
    public static string Language { get; internal set; } = IsJapanese() ? "ja" : "en";

    public static string Model => $"PC {RuntimeInformation.OSArchitecture}";

    public static string SystemName => RuntimeInformation.OSDescription;

    private static bool IsJapanese()
    {
        if (OperatingSystem.IsWindows())
        {
            const int PrimaryLanguage = 0x3FF;
            const int Japanese = 0x11;
            return (GetUserDefaultUILanguage() & PrimaryLanguage) == Japanese;
        }

        // The first one that is set counts.
        string[] variables = ["LC_ALL", "LC_MESSAGES", "LANG"];
        var locale = variables.Select(Environment.GetEnvironmentVariable).FirstOrDefault(static value => !string.IsNullOrEmpty(value));
        return locale?.StartsWith("ja", StringComparison.Ordinal) ?? false;
    }

    [DllImport("kernel32.dll")]
    private static extern ushort GetUserDefaultUILanguage();
}
