using System.Drawing;

namespace Brindlecourt.Tests;

public sealed class TextureTests
{
    [Theory]
    [InlineData(1, 1)]
    [InlineData(7, 5)]
    [InlineData(613, 1031)]      // more than one band, rows that no vector fits into
    public void A_texture_comes_back_from_its_file(int width, int height)
    {
        var pixels = Enumerable.Range(0, width * height * 4).Select(i => (byte)((i * i) >> 3)).ToArray();
        var file = Path.GetTempFileName();
        try
        {
            TextureFile.Write(file, width, height, pixels);

            var texture = new Texture(file, width, height);
            Assert.Equal(pixels, texture.Pixels);
            Assert.Throws<InvalidDataException>(() => new Texture(file, width + 1, height).Pixels);
        }
        finally
        {
            File.Delete(file);
        }
    }

    [Fact]
    public void Changes_add_up_until_they_are_taken()
    {
        var texture = new Texture(100, 100);
        texture.MarkChanged(new Rectangle(10, 10, 5, 5));
        texture.MarkChanged(new Rectangle(30, 20, 5, 5));

        Assert.Equal((2, new Rectangle(10, 10, 25, 15)), (texture.Version, texture.TakeChangedRegion()));
        Assert.True(texture.TakeChangedRegion().IsEmpty);
    }

    [Fact]
    public void Smaller_copies_are_averages_down_to_one_pixel()
    {
        // Red grows to the right, green downwards; blue flickers, which only an average evens out.
        var pixels = Enumerable.Range(0, 15).SelectMany(i => new byte[] { (byte)(i % 5 * 40), (byte)(i / 5 * 40), (byte)(i % 2 * 200), 255 }).ToArray();

        var levels = TextureLevels.Make(new Texture(5, 3, pixels)).ToList();
        Assert.Equal([(2, 1), (1, 1)], levels.Select(level => (level.Width, level.Height)));
        Assert.Equal([20, 20, 100, 255, 100, 20, 100, 255], levels[0].Pixels);
        Assert.Equal([60, 20, 100, 255], levels[1].Pixels);
    }
}
