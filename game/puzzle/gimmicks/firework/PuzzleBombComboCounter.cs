namespace Brindlecourt;

/// <summary>Counts the bombs of one chain, each of which was set off by another, and what they bring to the eraser gauge.</summary>
public sealed class PuzzleBombComboCounter(PuzzleStage stage)
{
    private readonly PuzzleComboIncreaseValue _comboIncreaseValue = PuzzleComboIncreaseValue.Instance;
    private readonly List<PuzzleBlast> _blastList = [];
    private readonly Dictionary<PuzzleBombType, List<Vector2>> _bombTypeAndPositionDict = [];
    private float _gaugeIncreaseValue;

    /// <summary>1 for what began the chain, and 1 for each bomb that was set off.</summary>
    public int ComboCount { get; private set; } = 1;

    /// <summary>Where the bombs of each size were, in the order in which they exploded.</summary>
    public IReadOnlyDictionary<PuzzleBombType, List<Vector2>> BombTypeAndPositionDict => _bombTypeAndPositionDict;

    public void Increment() => ComboCount++;

    /// <param name="bombSlot">None for an explosion without a bomb.</param>
    public void AddBlast(PuzzleBlast blast, PuzzleSlot? bombSlot)
    {
        _blastList.Add(blast);
        if (bombSlot == null)
        {
            return;
        }

        var bombType = PuzzleSlotUtility.SlotToBombType(bombSlot);
        _gaugeIncreaseValue += _comboIncreaseValue.GetGaugeIncreaseValue(bombType);
        if (!_bombTypeAndPositionDict.TryGetValue(bombType, out var positions))
        {
            _bombTypeAndPositionDict[bombType] = positions = [];
        }

        positions.Add(bombSlot.Object.Position);
    }

    /// <summary>The last one ends the chain.</summary>
    public void RemoveBlast(PuzzleBlast blast)
    {
        if (_blastList.Remove(blast) && _blastList.Count == 0)
        {
            stage.OccurCombo(this);
        }
    }

    public float GetGaugeIncreaseValue() => (float)(
        (decimal)_gaugeIncreaseValue
        * _comboIncreaseValue.GetGaugeIncreaseBonus(ComboCount)
        * (decimal)_comboIncreaseValue.IncreaseRateByStage);

    public Vector2 GetAverageBombPosition()
    {
        var positions = _bombTypeAndPositionDict.Values.SelectMany(static positions => positions).ToList();
        return positions.Aggregate(Vector2.Zero, static (sum, position) => sum + position) / Math.Max(1, positions.Count);
    }
}
