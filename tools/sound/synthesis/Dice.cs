namespace Brindlecourt.Sound;

/// <summary>Chance that comes from a name, so that the same text always gives the same samples.</summary>
internal struct Dice
{
    private uint _state;

    public Dice(string name, int number = 0)
    {
        _state = 2166136261;
        foreach (var letter in name)
        {
            _state = (_state ^ letter) * 16777619;
        }

        this = For(number);
    }

    /// <summary>Other dice for each number.</summary>
    public readonly Dice For(int number)
    {
        var dice = this;
        dice._state = ((dice._state ^ (uint)number) * 2654435761) | 1;
        for (var i = 0; i < 4; i++)
        {
            dice.Next();
        }

        return dice;
    }

    /// <summary>Between -1 and 1.</summary>
    public float Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return (int)_state * (1f / 2147483648f);
    }
}
