using System.Globalization;

namespace Brindlecourt;

/// <summary>A version of three numbers, such as 1.4.2. What is missing or no number counts as 0.</summary>
public readonly struct ApplicationVersion : IComparable<ApplicationVersion>, IEquatable<ApplicationVersion>
{
    private readonly int _major;
    private readonly int _minor;
    private readonly int _patch;

    public ApplicationVersion(string version)
    {
        var parts = version.Split('.');
        _major = NumberAt(parts, 0);
        _minor = NumberAt(parts, 1);
        _patch = NumberAt(parts, 2);
    }

    public int Major => _major;

    public int Minor => _minor;

    public int Patch => _patch;

    public static bool operator <(ApplicationVersion a, ApplicationVersion b) => a.CompareTo(b) < 0;

    public static bool operator >(ApplicationVersion a, ApplicationVersion b) => a.CompareTo(b) > 0;

    public static bool operator <=(ApplicationVersion a, ApplicationVersion b) => a.CompareTo(b) <= 0;

    public static bool operator >=(ApplicationVersion a, ApplicationVersion b) => a.CompareTo(b) >= 0;

    public static bool operator ==(ApplicationVersion a, ApplicationVersion b) => a.Equals(b);

    public static bool operator !=(ApplicationVersion a, ApplicationVersion b) => !a.Equals(b);

    public int CompareTo(ApplicationVersion other) =>
        (_major, _minor, _patch).CompareTo((other._major, other._minor, other._patch));

    public bool Equals(ApplicationVersion other) => CompareTo(other) == 0;

    public override bool Equals(object? obj) => obj is ApplicationVersion other && Equals(other);

    public override int GetHashCode() => (((_major * 397) ^ _minor) * 397) ^ _patch;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{_major}.{_minor}.{_patch}");

    private static int NumberAt(string[] parts, int index) =>
        index < parts.Length && int.TryParse(parts[index], NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
            ? number
            : 0;
}
