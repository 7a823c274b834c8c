using System.Globalization;

namespace Brindlecourt.Server;

/// <summary>A clock that starts at a given time and runs on from there, so that events can be tried on any day.</summary>
public sealed class ServerClock(DateTimeOffset start) : TimeProvider
{
    public const string Variable = "BRINDLECOURT_NOW";

    private static readonly string[] Formats =
        ["yyyy-MM-dd", "yyyy-MM-dd HH:mm", "yyyy-MM-dd HH:mm:ss", "yyyy-MM-ddTHH:mmK", "yyyy-MM-ddTHH:mm:ssK"];

    private readonly TimeSpan _shift = start - System.GetUtcNow();

    /// <summary>The machine's clock, unless <see cref="Variable"/> names a time.</summary>
    /// <exception cref="ServerStartException">It names something else.</exception>
    public static TimeProvider FromEnvironment()
    {
        var text = Environment.GetEnvironmentVariable(Variable);
        if (string.IsNullOrEmpty(text))
        {
            return System;
        }

        return TryParse(text, out var start)
            ? new ServerClock(start)
            : throw new ServerStartException($"{Variable} is '{text}'. Write a UTC time before 2038, such as \"2027-01-11 09:30\".");
    }

    /// <summary>Reads a time as the tables write it. It has to fit the 32 bits in which the game counts seconds.</summary>
    public static bool TryParse(string? text, out DateTimeOffset time) =>
        DateTimeOffset.TryParseExact(text, Formats, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out time)
        && time.ToUnixTimeSeconds() is > 0 and <= int.MaxValue;

    public override DateTimeOffset GetUtcNow() => System.GetUtcNow() + _shift;
}
