namespace Brindlecourt;

/// <summary>
/// Lives that come back with time. Saved is no count but a time in Unix seconds: the moment from which they are counted up
/// from zero. 0 means full.
/// </summary>
public sealed class StaminaDataObject(string saveKey, int maxStamina, int recoverSec) : UserDataObject<int>(saveKey, 0)
{
    private readonly int _recoverSec = recoverSec;
    private int _maxStamina = maxStamina;

    public int Max => _maxStamina;

    public int BaseTime => Value;

    public bool IsFullRecovered(int currentUnixTime) => CalcCurrentStamina(currentUnixTime) == _maxStamina;

    public int CalcCurrentStamina(int currentUnixTime)
    {
        BringForward(currentUnixTime);
        return _maxStamina <= 0 || _recoverSec <= 0
            ? 0
            : (int)Math.Clamp(((long)currentUnixTime - BaseTime) / _recoverSec, 0, _maxStamina);
    }

    public int CalcRemainNextRecoverSeconds(int currentUnixTime)
    {
        var current = CalcCurrentStamina(currentUnixTime);
        return current == _maxStamina ? 0 : CalcRemainSeconds(current + 1, currentUnixTime);
    }

    public int CalcRemainFullRecoverSeconds(int currentUnixTime) => CalcRemainSeconds(_maxStamina, currentUnixTime);

    /// <summary>False, and nothing happens, when fewer are left.</summary>
    public bool Consume(int consumedSize, int currentUnixTime)
    {
        var current = CalcCurrentStamina(currentUnixTime);
        if (current < consumedSize)
        {
            return false;
        }

        UpdateBaseTime(CalcBaseTimeAfterConsume(current, consumedSize, currentUnixTime));
        return true;
    }

    public void RecoverFull() => UpdateBaseTime(0);

    /// <summary>What goes beyond the maximum is lost.</summary>
    public void Recover(int recoveredSize) =>
        UpdateBaseTime(int.CreateSaturating(Math.Max(BaseTime - ((long)recoveredSize * _recoverSec), 0)));

    public void UpdateMax(int max) => _maxStamina = max;

    /// <summary>The time already spent towards the next life carries over. From full lives the next one takes its whole time.</summary>
    public int CalcBaseTimeAfterConsume(int current, int consumedSize, int currentUnixTime) => int.CreateSaturating(
        current < _maxStamina
            ? BaseTime + ((long)consumedSize * _recoverSec)
            : currentUnixTime - ((long)(_maxStamina - consumedSize) * _recoverSec));

    public void UpdateBaseTime(int baseTime) => Update(baseTime);

    /// <summary>Lives that were spent while the machine's date was wrong, far ahead, come back from now on.</summary>
    private void BringForward(int currentUnixTime) => Update(Math.Min(Value, currentUnixTime));

    private int CalcRemainSeconds(int stamina, int currentUnixTime)
    {
        BringForward(currentUnixTime);
        return int.CreateSaturating(Math.Max(BaseTime + ((long)_recoverSec * stamina) - currentUnixTime, 0));
    }
}
