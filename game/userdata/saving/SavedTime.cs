namespace Brindlecourt;

/// <summary>A moment in Unix seconds from which something is waited for, or until which it lasts.</summary>
public sealed class SavedTime(string saveKey) : UserDataObject<int>(saveKey, 0)
{
    // 0 while the saved moment itself counts.
    private readonly UserDataObject<int> _substitute = new($"{saveKey}_BroughtForward", 0);

    /// <summary>
    /// What was saved while the machine's date was wrong, far ahead, must not be waited for until that date. But it may as well be
    /// today's date that is wrong, far behind. So the saved moment stays, and counts again once it is no longer too far ahead. Until
    /// then a substitute counts, which the first call saves.
    /// </summary>
    /// <param name="longestWait">How many seconds ahead it can lie by right; 0 for what has happened already.</param>
    /// <returns>The moment that counts.</returns>
    public int GetEffectiveTime(int currentUnixTime, int longestWait = 0)
    {
        var latest = int.CreateSaturating((long)currentUnixTime + longestWait);
        if (Value <= latest)
        {
            _substitute.Update(0);
            return Value;
        }

        if (_substitute.Value == 0)
        {
            _substitute.Update(latest);
        }

        return Math.Min(_substitute.Value, latest);
    }
}
