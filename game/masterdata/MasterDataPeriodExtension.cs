namespace Brindlecourt;

public static class MasterDataPeriodExtension
{
    public static bool IsCurrent(this IMasterDataPeriod row, int unixTime) =>
        row.StartedAt <= unixTime && unixTime < row.FinishedAt;

    /// <summary>Where several rows hold at once, the first in the table counts.</summary>
    public static T? FindCurrent<T>(this IReadOnlyList<T> rows, int unixTime) where T : class, IMasterDataPeriod =>
        rows.FirstOrDefault(row => row.IsCurrent(unixTime));
}
