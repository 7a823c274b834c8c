namespace Brindlecourt;

/// <summary>A picture that tells how hard the stage is.</summary>
public sealed class PuzzleDifficultyLevelImage : Behaviour
{
    private static readonly Color NormalOutline = Color.Parse("#0D4A55");
    private static readonly Color HardOutline = Color.Parse("#5F0A28");
    private static readonly Color UltimateOutline = Color.Parse("#3B1278");

    [FromTemplate] private Sprite _normalSprite = null!;
    [FromTemplate] private Sprite _hardSprite = null!;
    [FromTemplate] private Sprite _ultimateSprite = null!;
    [FromTemplate] private Label? _text;

    public void UpdateSprite(PuzzleDifficultyType difficultyType)
    {
        // A text is outlined in the dark of the plate it stands on.
        var (sprite, outline) = difficultyType switch
        {
            PuzzleDifficultyType.Ultimate => (_ultimateSprite, UltimateOutline),
            PuzzleDifficultyType.Hard => (_hardSprite, HardOutline),
            _ => (_normalSprite, NormalOutline),
        };
        Get<Image>()!.Sprite = sprite;
        _text?.OutlineColor = outline;
    }
}
