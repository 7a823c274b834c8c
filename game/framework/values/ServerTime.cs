using System.Globalization;

namespace Brindlecourt;

/// <summary>
/// The clock for all that depends on the date: the server's time, carried on by real time. Setting the machine's date moves
/// it only until the server has answered for the first time.
/// </summary>
public static class ServerTime
{
    public const string TimeStampFormat = "yyyyMMdd";

    public static readonly DateTime UNIX_EPOCH = DateTime.UnixEpoch;

    /// <summary>Whole Unix seconds: every "now" that is compared with a saved time, a table or an answer.</summary>
    public static int UnixTimeNow =>
        ThisRun.ServerUnixTime != 0 ? ElapsedSecFromEpoch : Time.Clock.GetUtcNow().UtcDateTime.ToUnixTime();

    public static int ElapsedSecFromEpoch => ThisRun.ServerUnixTime + (int)(Time.RealNow - ThisRun.UpdatedAt);

    public static DateTime Now => DateUtility.FromUnixTime(UnixTimeNow);

    public static DateTime UtcNow => DateUtility.FromUnixTime(UnixTimeNow, toLocal: false);

    private static RunValues ThisRun => RunState.Of<RunValues>();

    /// <summary>
    /// With each answer of the server. One that is behind by no more than it took has only been slow, and must not turn the clock
    /// back: a day that has begun, or an event that has ended, would do so twice.
    /// </summary>
    public static void ReadAnswer(int serverUnixTime, double secondsUnderWay)
    {
        var secondsBehind = ElapsedSecFromEpoch - serverUnixTime;
        if (ThisRun.ServerUnixTime == 0 || secondsBehind < 0 || secondsBehind > secondsUnderWay + 1)
        {
            UpdateServerTime(serverUnixTime);
        }
    }

    /// <summary>0 goes back to the machine's clock.</summary>
    public static void UpdateServerTime(int serverUnixTime)
    {
        ThisRun.ServerUnixTime = serverUnixTime;
        ThisRun.UpdatedAt = Time.RealNow;
    }

    /// <summary>Names the day on the player's calendar.</summary>
    public static string GetTodayTimestamp() => Now.ToString(TimeStampFormat, CultureInfo.InvariantCulture);

    private sealed class RunValues
    {
        public int ServerUnixTime { get; set; }

        public double UpdatedAt { get; set; }
    }
}
