namespace Brindlecourt;

/// <summary>A moment in Unix seconds from which something is waited for, or until which it lasts.</summary>
public class SavedTime(string saveKey) : UserDataObject<int>(saveKey, 0)
{
    /// <summary>What was saved while the machine's date was wrong, far ahead, must not be waited for until that date.</summary>
    /// <param name="longestWait">How many seconds ahead it can lie by right; 0 for what has happened already.</param>
    /// <returns>The moment that counts from now on.</returns>
    public int BringForward(int currentUnixTime, int longestWait = 0)
    {
        Update(int.CreateSaturating(Math.Min(Value, (long)currentUnixTime + longestWait)));
        return Value;
    }
}
