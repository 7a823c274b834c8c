namespace Brindlecourt.Tests;

public sealed class FontTests
{
    public FontTests() => Font.Open(Path.Combine(AppContext.BaseDirectory, "fonts"));

    [Theory]
    [InlineData(4f)]
    [InlineData(7.5f)]
    public void An_outline_reaches_as_far_beyond_the_letter_as_asked_and_has_round_corners(float outline)
    {
        var plain = Font.Get(900).GetGlyph('l', 64);
        var outlined = Font.Get(900).GetGlyph('l', 64, outline);

        Assert.Equal(GetWidth(plain, plain.Size.Y / 2) + (2 * outline), GetWidth(outlined, outlined.Size.Y / 2), 0.1f);
        Assert.InRange(GetWidth(outlined, 2), 1f, GetWidth(outlined, outlined.Size.Y / 2) - outline);
    }

    [Fact]
    public void A_cleared_font_draws_its_letters_again_into_the_same_texture()
    {
        var font = Font.Get(800);
        var before = font.GetGlyph('B', 40);
        Font.Clear();
        Assert.Equal(0f, GetWidth(before, before.Size.Y / 2));

        var after = font.GetGlyph('B', 40);
        Assert.Same(before.Texture, after.Texture);
        Assert.True(GetWidth(after, after.Size.Y / 2) > 10f);
    }

    [Fact]
    public void Letters_never_share_pixels()
    {
        var places = new HashSet<(Texture, int, int)>();
        for (var letter = '\u3041'; letter < '\u3041' + 400; letter++)
        {
            var glyph = Font.Get(800).GetGlyph(letter, 40 + (letter % 90));
            if (glyph.Texture is { } texture)
            {
                var corner = glyph.UvMin * texture.Width;
                for (var i = 0; i < glyph.Size.X * glyph.Size.Y; i++)
                {
                    Assert.True(places.Add((texture, (int)(corner.X + (i % glyph.Size.X)), (int)(corner.Y + (i / (int)glyph.Size.X)))));
                }
            }
        }
    }

    /// <summary>The ink in one row of a letter, in pixels.</summary>
    private static float GetWidth(Glyph glyph, float row)
    {
        var texture = glyph.Texture!;
        var start = (((int)((glyph.UvMin.Y * texture.Height) + row) * texture.Width) + (int)(glyph.UvMin.X * texture.Width)) * 4;
        return Enumerable.Range(0, (int)glyph.Size.X).Sum(x => texture.Pixels[start + (x * 4)]) / 255f;
    }
}
