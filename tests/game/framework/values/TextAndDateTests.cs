namespace Brindlecourt.Tests;

public class TextAndDateTests
{
    [Theory]
    [InlineData("", 0)]
    [InlineData("a", 1)]
    [InlineData("a,,b", 3)]
    public void An_empty_text_has_no_parts_but_an_empty_part_counts(string text, int parts) =>
        Assert.Equal(parts, text.Divide(",").Length);

    [Theory]
    [InlineData("タン😀A-🦊", "タンA-")]
    [InlineData("渡邉　さくら", "渡　さくら")]
    [InlineData("髙﨑 々ヶー・〜 Zoë O’Neill-Łuk", "髙﨑 々ヶー・〜 Zoë O’Neill-Łuk")]
    public void Names_lose_what_the_font_cannot_show(string name, string shown)
    {
        Font.Open(Resources.FullPath("fonts"));
        Assert.Equal(shown, TextInputUtility.ExtractDisplayableString(name));
    }

    [Theory]
    [InlineData('7', true, false)]
    [InlineData('z', false, true)]
    [InlineData('A', false, true)]
    [InlineData('７', false, false)] // full-width
    [InlineData('é', false, false)]
    public void Codes_take_plain_digits_and_letters(char c, bool isNumber, bool isAlphabet) =>
        Assert.Equal((isNumber, isAlphabet), (TextInputUtility.IsNumber(c), TextInputUtility.IsAlphabet(c)));

    [Fact]
    public void Unix_times_are_whole_seconds_and_have_one_written_form()
    {
        var time = new DateTime(2026, 3, 4, 5, 6, 7, 900, DateTimeKind.Utc);
        Assert.Equal(1772600767, time.ToUnixTime());
        Assert.Equal("2026/03/04 05:06", DateUtility.FormatDefaultString(time.ToUnixTime(), toLocal: false));
        Assert.Equal("1970/01/01 00:00", DateUtility.FormatDefaultString(0, toLocal: false));
    }

    [Theory]
    [InlineData(5f, true)]
    [InlineData(10f, true)]
    [InlineData(10.5f, false)]
    public void Between_includes_both_ends_in_either_order(float target, bool isBetween)
    {
        Assert.Equal(isBetween, ValueBetweenChecker.IsBetween(target, 10f, 0f));
        Assert.Equal(isBetween, ValueBetweenChecker.IsBetween(target, 0f, 10f));
    }

    [Fact]
    public void A_digest_names_a_file() => Assert.Equal("900150983CD24FB0D6963F7D28E17F72", HashUtility.CalcMd5("abc"));
}
