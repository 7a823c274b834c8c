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
}
