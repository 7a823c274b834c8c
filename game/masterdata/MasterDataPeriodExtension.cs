namespace Brindlecourt;

public static class MasterDataPeriodExtension
{
    private const int FarAheadSeconds = 60 * 24 * 60 * 60;

    public static bool IsCurrent(this IMasterDataPeriod row, int unixTime) =>
        row.StartedAt <= unixTime && unixTime < row.FinishedAt;

    /// <summary>Where several rows hold at once, the first in the table counts.</summary>
    public static T? FindCurrent<T>(this IReadOnlyList<T> rows, int unixTime) where T : class, IMasterDataPeriod =>
        rows.FirstOrDefault(row => row.IsCurrent(unixTime));

    /// <summary>
    /// For the event that the player is in. One that begins months ahead was entered on a wrong date, and makes way for that of today.
    /// With a date that is some weeks behind, the event stays.
    /// </summary>
    public static T? UnlessFarAhead<T>(this T? row) where T : class, IMasterDataPeriod =>
        row?.StartedAt - ServerTime.UnixTimeNow > FarAheadSeconds ? null : row;
}
