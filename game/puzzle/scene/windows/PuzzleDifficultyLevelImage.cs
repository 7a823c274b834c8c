namespace Brindlecourt;

/// <summary>A picture that tells how hard the stage is.</summary>
public sealed class PuzzleDifficultyLevelImage : Behaviour
{
    [FromTemplate] private Sprite _normalSprite = null!;
    [FromTemplate] private Sprite _hardSprite = null!;
    [FromTemplate] private Sprite _ultimateSprite = null!;

    public void UpdateSprite(PuzzleDifficultyType difficultyType) => Get<Image>()!.Sprite = difficultyType switch
    {
        PuzzleDifficultyType.Ultimate => _ultimateSprite,
        PuzzleDifficultyType.Hard => _hardSprite,
        _ => _normalSprite,
    };
}
