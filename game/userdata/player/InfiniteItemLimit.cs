namespace Brindlecourt;

/// <summary>The end of a time in which something costs nothing, in Unix seconds of the server.</summary>
public sealed class InfiniteItemLimit(string saveKey) : UserDataObject<int>(saveKey, 0)
{
    public bool IsEnabled(int currentUnixTime) => currentUnixTime < Value;

    public int CalcRemainSec(int currentUnixTime) => Math.Max(Value - currentUnixTime, 0);

    /// <summary>A new time is added to one that still runs.</summary>
    public void Extend(int seconds, int currentUnixTime) =>
        Update(int.CreateSaturating((long)Math.Max(Value, currentUnixTime) + seconds));
}
