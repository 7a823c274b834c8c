namespace Brindlecourt;

/// <summary>Gives a label the size and the line spacing that suit the player's language.</summary>
public sealed class LocalizedFontSize : Behaviour
{
    [FromTemplate] private int _sizeForJa = 20;
    [FromTemplate] private float _lineSpaceForJa = 1f;
    [FromTemplate] private int _sizeForEn = 20;
    [FromTemplate] private float _lineSpaceForEn = 1f;

    protected override void OnCreate()
    {
        if (Get<Label>() is { } label)
        {
            var isJapanese = MasterDataAccessor.CurrentLanguage == "ja";
            (label.Size, label.LineSpacing) = isJapanese ? (_sizeForJa, _lineSpaceForJa) : (_sizeForEn, _lineSpaceForEn);
        }
    }
}
