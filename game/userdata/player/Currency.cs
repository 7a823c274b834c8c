namespace Brindlecourt;

/// <summary>A saved amount, from 0 to one less than a billion. To add less than nothing is to consume, and the other way round.</summary>
public class Currency(string saveKey, int defaultValue) : UserDataObject<int>(saveKey, defaultValue), ICurrency
{
    private const long Most = 999_999_999;

    public int Get() => Value;

    public bool CanConsume(int currency) => Value >= currency;

    public void Add(int currency) => Store((long)Value + currency);

    public void Consume(int currency) => Store((long)Value - currency);

    private void Store(long amount) => Update((int)Math.Clamp(amount, 0, Most));
}
