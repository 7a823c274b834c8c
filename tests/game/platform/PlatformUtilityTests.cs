namespace Brindlecourt.Tests;

public sealed class PlatformUtilityTests : IDisposable
{
    private readonly string _country = DeviceInfo.Country;
    private readonly string _pictureFolder = PlatformUtility.PictureFolder;
    private readonly Action<string> _showFolder = PlatformUtility.ShowFolder;

    public void Dispose()
    {
        DeviceInfo.Country = _country;
        PlatformUtility.PictureFolder = _pictureFolder;
        PlatformUtility.ShowFolder = _showFolder;
    }

    [Theory]
    [InlineData("JP", "JP", true)]
    [InlineData("jpn", "jpn", false)]
    [InlineData("abcd", "abc", false)]
    [InlineData("", "", false)]
    public void A_country_has_three_letters_at_most(string answer, string code, bool isJapan)
    {
        DeviceInfo.Country = answer;
        Assert.Equal((code, isJapan), (PlatformUtility.CountryCode(), PlatformUtility.IsJapaneseRegion()));
    }

    [Fact]
    public void A_shared_picture_lies_among_the_player_s_own()
    {
        using var game = new TestGame();
        var folder = Directory.CreateTempSubdirectory("share").FullName;
        var picture = Path.Combine(folder, "hall.png");
        File.WriteAllText(picture, "a hall");
        var shown = "";
        PlatformUtility.PictureFolder = Path.Combine(folder, "Pictures", "Brindlecourt");
        PlatformUtility.ShowFolder = path => shown = path;

        PlatformUtility.ShareImage("Tidied!", picture, "");
        PlatformUtility.ShareImage("Tidied again!", picture, "");
        Assert.Equal(["a hall", "a hall"], Directory.GetFiles(shown, "*.png").Select(File.ReadAllText));
        Assert.Equal("Tidied again!", Clipboard.Text);
        PlatformUtility.ShareImage("Only words", imagePath: null, "");
        Assert.Equal(("Only words", 2), (Clipboard.Text, Directory.GetFiles(shown).Length));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_short_message_goes_by_itself()
    {
        using var game = new TestGame();
        PlatformUtility.ShowMessage("Not from here.");
        PlatformUtility.ShowMessage("Not from here, I am afraid.");
        game.World.Run(2);
        Assert.Single(World.FindAll<ShortMessage>());

        game.World.Run(1);
        Assert.Empty(World.FindAll<ShortMessage>());
    }
}
