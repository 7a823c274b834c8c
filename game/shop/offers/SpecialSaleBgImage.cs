namespace Brindlecourt;

/// <summary>The corner of the attic in which a special sale was found, with the rug and the letters that go with it.</summary>
public sealed class SpecialSaleBgImage : Behaviour
{
    [FromTemplate] private Image _header = null!;
    [FromTemplate] private Sprite[] _headerSprites = [];
    [FromTemplate] private Image _footer = null!;
    [FromTemplate] private Sprite[] _footerSprites = [];
    [FromTemplate] private Label _headerText = null!;
    [FromTemplate] private Color[] _headerOutlineColors = [];

    /// <summary>A number that only newer tables know gives the last look.</summary>
    public void UpdateImage(int index)
    {
        var look = Math.Clamp(index, 0, _headerSprites.Length - 1);
        _header.Sprite = _headerSprites[look];
        _footer.Sprite = _footerSprites[look];
        _headerText.OutlineColor = _headerOutlineColors[look];
    }
}
