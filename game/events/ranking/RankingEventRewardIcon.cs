namespace Brindlecourt;

/// <summary>The parcel that a place wins; the first is the finest.</summary>
public sealed class RankingEventRewardIcon : Behaviour
{
    [FromTemplate] private Sprite[] _icons = [];
    [FromTemplate] private Image _image = null!;

    public void UpdateIcon(int iconType) => _image.Sprite = _icons[Math.Clamp(iconType, 0, _icons.Length - 1)];
}
