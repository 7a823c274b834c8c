namespace Brindlecourt.Tests;

public sealed class LocalizedLabelTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("ja", "キャンセル", 30f, 1.4f, 2f, true)]
    [InlineData("en", "Cancel", 24f, 1.1f, 0f, false)]
    public void A_label_follows_the_language(string language, string text, float size, float lineSpacing, float letterSpacing, bool isShown)
    {
        UserDataAccessorManager.ProfileDataAccessor.UpdateLanguage(language);
        MasterDataAccessor.ClearCache();
        Assert.Equal(text, StringMasterData.Get("UI_DIALOG_CANCEL"));
        using var folder = new TemplateFolder();
        var made = Templates.Make(folder.Write("""
            <Object name="Text">
              <Label/>
              <LocalizedText textKey="UI_DIALOG_CANCEL"/>
              <LocalizedFontSize sizeForJa="30" lineSpaceForJa="1.4" sizeForEn="24" lineSpaceForEn="1.1"/>
              <LocalizedTextSpace spaceForJapanese="2"/>
              <Object name="Ruby"><LanguageFilter japanese="true"/></Object>
            </Object>
            """));

        var label = made.Get<Label>()!;
        Assert.Equal((text, size, lineSpacing, letterSpacing), (label.Text, label.Size, label.LineSpacing, label.LetterSpacing));
        Assert.Equal(isShown, made.Find("Ruby")!.IsActive);
    }

    [Theory]
    [InlineData(0, "0")]
    [InlineData(1234567, "1,234,567")]
    [InlineData(-1000, "-1,000")]
    public void Thousands_are_kept_apart(int number, string text) =>
        Assert.Equal(text, LocalizedText.NumberWithThousandSeparator(number));
}
