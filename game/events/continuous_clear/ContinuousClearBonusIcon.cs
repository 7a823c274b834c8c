namespace Brindlecourt;

/// <summary>One piece of a head start, or its extra moves with their number.</summary>
public sealed class ContinuousClearBonusIcon : Behaviour
{
    [FromTemplate] private Image _icon = null!;
    [FromTemplate] private Label _count = null!;

    /// <summary>The bonus that each icon shows: one for every piece, and one for all moves of a row.</summary>
    public static List<ContinuousClearBonusMasterInfo> Spread(IEnumerable<ContinuousClearBonusMasterInfo> bonuses) =>
        [.. bonuses.SelectMany(static bonus => Enumerable.Repeat(bonus, IsMoves(bonus.BonusType) ? 1 : bonus.BonusCount))];

    /// <summary>Hides the icons that are left over.</summary>
    public static void Fill(ContinuousClearBonusIcon[] icons, IEnumerable<ContinuousClearBonusMasterInfo> bonuses)
    {
        var shown = Spread(bonuses);
        foreach (var (index, icon) in icons.Index())
        {
            icon.Object.SetActive(index < shown.Count);
            if (index < shown.Count)
            {
                icon.UpdateBonus(shown[index].BonusType, shown[index].BonusCount);
            }
        }
    }

    public void UpdateBonus(ContinuousClearBonusType bonusType, int count)
    {
        _icon.Sprite = CommonSpriteProvider.Instance.GetContinuousClearBonusIcon(bonusType);
        _count.Text = IsMoves(bonusType) ? $"{count}" : "";
    }

    private static bool IsMoves(ContinuousClearBonusType bonusType) => bonusType == ContinuousClearBonusType.AddActionCount;
}
