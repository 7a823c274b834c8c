using System.Globalization;

namespace Brindlecourt;

/// <summary>Unix times in whole seconds, and the one way in which the game writes dates.</summary>
public static class DateUtility
{
    public static readonly DateTime UnixEpoch = DateTime.UnixEpoch;

    /// <summary>A time that is not marked as UTC counts as local.</summary>
    public static int ToUnixTime(this DateTime self) => (int)(self.ToUniversalTime() - UnixEpoch).TotalSeconds;

    public static DateTime FromUnixTime(int unixTime, bool toLocal = true)
    {
        var time = UnixEpoch.AddSeconds(unixTime);
        return toLocal ? TimeZoneInfo.ConvertTimeFromUtc(time, Time.Clock.LocalTimeZone) : time;
    }

    /// <summary>How often the local midnight passes between two times; negative when the second is the earlier.</summary>
    public static int CountLocalDays(int fromUnixTime, int toUnixTime) => (FromUnixTime(toUnixTime).Date - FromUnixTime(fromUnixTime).Date).Days;

    public static string FormatDefaultString(DateTime date) => date.ToString("yyyy/MM/dd HH:mm", CultureInfo.InvariantCulture);

    public static string FormatDefaultString(int unixTime, bool toLocal = true) =>
        FormatDefaultString(FromUnixTime(unixTime, toLocal));
}
