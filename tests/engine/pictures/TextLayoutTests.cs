using System.Numerics;
using System.Text;

namespace Brindlecourt.Tests;

public sealed class TextLayoutTests
{
    private readonly TextLayout _layout = new();

    public TextLayoutTests() => Font.Open(Path.Combine(AppContext.BaseDirectory, "fonts"));

    [Theory]
    [InlineData("ああああい", "ああああ/い")]
    [InlineData("ああああ、い", "あああ/あ、い")]        // no punctuation first in a line
    [InlineData("ああ……ああ", "ああ……/ああ")]
    [InlineData("あああ「い」", "あああ/「い」")]          // no bracket last in a line
    [InlineData("ああ！　いいい", "ああ！　/いいい")]      // a space hangs over the edge
    [InlineData("ああ\nい", "ああ/い")]
    [InlineData("ああ\n\nい", "ああ//い")]
    [InlineData("Tea for two", "Tea for /two")]
    [InlineData("On tip-toe", "On tip-/toe")]
    [InlineData("Tea, forever", "Tea, /forever")]
    [InlineData("Wwwwwwww", "Wwwww/www")]                  // a word that no line can hold
    public void Lines_break_where_a_reader_expects_it(string text, string lines)
    {
        _layout.Arrange(text, new TextStyle { Size = 100, Alignment = TextAlignment.Left }, new Vector2(410, 1000));

        Assert.Equal(lines, string.Join('/', Lines()));
    }

    [Theory]
    [InlineData("ああああ", 40f, 1)]
    [InlineData("あああああ", 32f, 1)]                     // shrinks as far as it must
    [InlineData("あああああああ", 40f, 2)]                 // too long even at the least size
    [InlineData("ああああああああああああああ", 30f, 3)]   // and then as small as makes all lines fit
    public void A_text_shrinks_before_it_wraps(string text, float size, int lines)
    {
        _layout.Arrange(text, new TextStyle { Size = 40, LeastSize = 30 }, new Vector2(160, 120));

        Assert.Equal(size, _layout.Letters[0].Size, 0.5f);
        Assert.Equal(lines, Lines().Count);
    }

    [Theory]
    [InlineData("ああ、ああ", 120f, 40f, 2)]
    [InlineData("ああ、ああ", 100f, 32f, 1)]      // no room for a second line
    [InlineData("あああああ", 120f, 32f, 1)]      // but not in the middle of a word
    public void Prose_wraps_before_it_shrinks(string text, float height, float size, int lines)
    {
        _layout.Arrange(text, new TextStyle { Size = 40, LeastSize = 30, IsProse = true }, new Vector2(160, height));

        Assert.Equal(size, _layout.Letters[0].Size, 0.5f);
        Assert.Equal(lines, Lines().Count);
    }

    [Theory]
    [InlineData("古い家の引き出しです", 1000f, "古い家の/引き出しです")]
    [InlineData("一本です。……いえ、どうぞ", 1000f, "一本です。/……いえ、どうぞ")]
    [InlineData("記録を、すべて消します。", 1000f, "記録を、/すべて消します。")]
    [InlineData("ご注文はおあずかり", 1000f, "ご注文は/おあずかり")]
    [InlineData("落ち葉にお帰りいただく", 1000f, "落ち葉に/お帰りいただく")]
    [InlineData("はい、すきま風です。はい、そう。", 1000f, "はい、/すきま風です。/はい、そう。")]
    [InlineData("はい、すきま風です。はい、そう。", 300f, "はい、すきま風で/す。はい、そう。")]      // whole phrases would not fit
    public void Japanese_lines_end_between_phrases(string text, float height, string lines)
    {
        _layout.Arrange(text, new TextStyle { Size = 100, Alignment = TextAlignment.Left }, new Vector2(810, height));

        Assert.Equal(lines, string.Join('/', Lines()));
    }

    [Fact]
    public void A_word_that_is_being_typed_begins_in_the_line_where_it_will_end()
    {
        _layout.Arrange("Tea, f", new TextStyle { Size = 100, Alignment = TextAlignment.Left }, new Vector2(410, 1000), "Tea, forever");

        Assert.Equal(["Tea, ", "f"], Lines());
    }

    [Theory]
    [InlineData("Back to the hall", "Back to /the hall")]
    [InlineData("ああああああああああい", "ああああああ/ああああい")]
    [InlineData("はい。戸じまりです。", "はい。/戸じまりです。")]
    [InlineData("あすは、お引っこし", "あすは、/お引っこし")]
    public void Lines_of_a_centred_text_are_about_equally_long(string text, string lines)
    {
        _layout.Arrange(text, new TextStyle { Size = 100 }, new Vector2(710, 1000));

        Assert.Equal(lines, string.Join('/', Lines()));
    }

    [Theory]
    [InlineData(TextAlignment.Left, TextPlace.Top, 0f, 107.5f)]
    [InlineData(TextAlignment.Center, TextPlace.Middle, 150f, 236f)]      // the base line lies 0.36 of the size below the middle
    [InlineData(TextAlignment.Right, TextPlace.Bottom, 300f, 364.5f)]
    public void A_text_stands_where_it_is_told_to(TextAlignment alignment, TextPlace place, float x, float y)
    {
        _layout.Arrange("あ", new TextStyle { Size = 100, Alignment = alignment, Place = place }, new Vector2(400, 400));

        Assert.Equal(x, _layout.Letters[0].Place.X, 0.1f);
        Assert.Equal(y, _layout.Letters[0].Place.Y, 0.1f);
    }

    [Theory]
    [InlineData("a<color=#FF0000>b</color>c", "a28 b28#FF0000FF c28")]
    [InlineData("<size=40>a<b>b</b></size>c", "a40 b40 c28")]
    [InlineData("<color=#FF0000>a<size=40>b</color>c", "a28#FF0000FF b40#FF0000FF c28")]      // closed in the wrong order
    [InlineData("a<3</b>", "a28 <28 328 <28 /28 b28 >28")]
    [InlineData("<size=x>", "<28 s28 i28 z28 e28 =28 x28 >28")]
    public void Tags_change_letters_and_anything_else_is_text(string text, string letters)
    {
        _layout.Arrange(text, new TextStyle(), new Vector2(1000, 100));

        Assert.Equal(letters, string.Join(' ', _layout.Letters.ToArray().Select(letter => $"{(char)letter.Letter}{letter.Size}{letter.Color}")));
    }

    [Fact]
    public void Spacing_moves_letters_and_lines_apart_and_kerning_together()
    {
        Vector2 Measure(string text, float letters = 0f, float lines = 1f) =>
            _layout.Measure(text, new TextStyle { Size = 100, LetterSpacing = letters, LineSpacing = lines });

        Assert.Equal(new Vector2(300, 143), Measure("あああ"));
        Assert.Equal(320f, Measure("あああ", letters: 10).X, 0.1f);
        Assert.Equal(143f + 286f, Measure("あ\nあ", lines: 2).Y, 0.1f);
        Assert.True(Measure("AV").X < Measure("A").X + Measure("V").X - 5f);
    }

    [Fact]
    public void Laying_out_known_texts_again_allocates_nothing()
    {
        string[] texts = ["<color=#FF0000>Tea</color> for two, please", "落ち葉にお帰りいただく。ようこそ、おかえりなさい！"];
        var style = new TextStyle { LeastSize = 20 };
        void ArrangeAll()
        {
            foreach (var text in texts)
            {
                _layout.Arrange(text, style, new Vector2(200, 100));
            }
        }

        ArrangeAll();
        Assert.Equal(0, TestWorld.MeasureBytes(ArrangeAll));
    }

    private List<string> Lines()
    {
        var lines = new List<string>();
        var y = 0f;
        foreach (var letter in _layout.Letters)
        {
            for (; y < letter.Place.Y - 1f; y = y == 0f ? letter.Place.Y : y + (letter.Size * 1.43f))
            {
                lines.Add("");
            }

            lines[^1] += new Rune(letter.Letter);
        }

        return lines;
    }
}
