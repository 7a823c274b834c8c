using System.Drawing;
using System.Runtime.InteropServices;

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
            var corner = Rectangle.FromLTRB(width / 2, height / 2, width, height);
            var copy = new uint[corner.Width * corner.Height];
            texture.CopyTo(corner, copy);
            Assert.Equal(pixels.Chunk(width * 4).Skip(corner.Top).SelectMany(row => row[(corner.Left * 4)..]), MemoryMarshal.AsBytes(copy.AsSpan()).ToArray());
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

    [Fact]
    public void Wide_rows_are_halved_like_narrow_ones()
    {
        var pixels = Enumerable.Range(0, 2 * 70).Select(i => (uint)i * 2654435761).ToArray();
        var (wide, narrow) = (new uint[35], new uint[35]);

        TextureLevels.Halve(pixels, 70, 2, wide);
        for (var x = 0; x < narrow.Length; x++)
        {
            TextureLevels.Halve([.. pixels.AsSpan(2 * x, 2), .. pixels.AsSpan(70 + (2 * x), 2)], 2, 2, narrow.AsSpan(x));
        }

        Assert.Equal(narrow, wide);
    }
}
