namespace Brindlecourt;

/// <summary>How much a chain of explosions fills the eraser gauge, which holds 100 points.</summary>
public sealed class PuzzleComboIncreaseValue : SingletonBehaviour<PuzzleComboIncreaseValue>
{
    [FromTemplate] private float _smallBombValue = 15f;
    [FromTemplate] private float _mediumBombValue = 30f;
    [FromTemplate] private float _largeBombValue = 40f;
    [FromTemplate] private float _oversizedBombValue = 50f;

    /// <summary>What each further explosion of a chain adds to its factor.</summary>
    [FromTemplate] private List<float> _bonusSpreadList = [1f, 0.5f, 0.25f, 0.25f, 0.1f, 0.1f, 0.1f, 0.1f];

    public float IncreaseRateByStage { get; private set; } = 1f;

    public void SetIncreaseRateByStage(float increaseRateByStage) => IncreaseRateByStage = increaseRateByStage;

    public float GetGaugeIncreaseValue(PuzzleBombType bombType) => bombType switch
    {
        PuzzleBombType.Small => _smallBombValue,
        PuzzleBombType.Medium => _mediumBombValue,
        PuzzleBombType.Large => _largeBombValue,
        PuzzleBombType.Oversized => _oversizedBombValue,
        _ => 0f,
    };

    /// <summary>The factor for a chain of that length.</summary>
    public decimal GetGaugeIncreaseBonus(int comboCount) =>
        _bonusSpreadList.Take(comboCount).Sum(static bonus => (decimal)bonus);
}
