using System.Numerics;

namespace Brindlecourt.Tests;

public sealed class SpriteTests
{
    [Fact]
    public void Pixels_are_given_and_read_with_the_lowest_row_first()
    {
        uint[] pixels = [1, 2, 3, 4, 5, 6];

        var sprite = Sprite.FromPixels("made", 2, 3, pixels, scale: 2);
        Assert.Equal(new Vector2(1, 1.5f), sprite.Size);
        Assert.Equal(5, sprite.Texture.Pixels[0]);
        Assert.Equal(pixels, sprite.GetPixels());
    }

    [Fact]
    public void An_unknown_picture_is_an_error_that_names_the_nearest()
    {
        Assert.Equal(
            "Nearest: piece/red, piece/green, piece/blue.",
            Nearest.Advise("peice/red", ["ui/icon_close", "piece/blue", "piece/green", "piece/red"]));
        Assert.Contains("'piece/rde'", Assert.Throws<KeyNotFoundException>(() => Pictures.Get("piece/rde")).Message);
    }
}
