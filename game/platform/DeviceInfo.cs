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

    /// <summary>Such as "JP"; "" when the system does not say.</summary>
    public static string Country { get; internal set; } = FindCountry();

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

        return ReadLocale().StartsWith("ja", StringComparison.Ordinal);
    }

    private static string FindCountry()
    {
        if (OperatingSystem.IsWindows())
        {
            const int CountryName = 0x5A;
            var name = new char[16];
            var length = GetLocaleInfoEx(null, CountryName, name, name.Length);
            return new string(name, 0, Math.Max(0, length - 1));
        }

        // Between the language and the encoding, as in ja_JP.UTF-8.
        return ReadLocale().Split('.', '@')[0].Split('_') is [_, var country] ? country : "";
    }

    /// <summary>The first one that is set counts.</summary>
    private static string ReadLocale()
    {
        string[] variables = ["LC_ALL", "LC_MESSAGES", "LANG"];
        return variables.Select(Environment.GetEnvironmentVariable).FirstOrDefault(static value => !string.IsNullOrEmpty(value)) ?? "";
    }

    [DllImport("kernel32.dll")]
    private static extern ushort GetUserDefaultUILanguage();

    /// <returns>The length with the closing zero; 0 for none.</returns>
    [DllImport("kernel32.dll", CharSet = CharSet.Unicode)]
    private static extern int GetLocaleInfoEx(string? locale, int kind, [Out] char[] text, int length);
}
