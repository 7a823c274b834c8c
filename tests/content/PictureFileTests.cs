using SkiaSharp;

namespace Brindlecourt.Tests;

public sealed class PictureFileTests
{
    private static readonly SKImageInfo Kind = new(23, 17, SKColorType.Rgba8888, SKAlphaType.Premul);

    // Soft and hard changes, so that a good packer uses every way of foretelling a row.
    private static readonly byte[] Pixels = [.. Enumerable.Range(0, 23 * 17).SelectMany(i =>
    {
        var (x, y, alpha) = (i % 23, i / 23, i % 23 < 12 ? 255 : 128);
        return new[] { (byte)(x * 11 * alpha / 255), (byte)(y * 15 * alpha / 255), (byte)(x * y % 7 * 36 * alpha / 255), (byte)alpha };
    })];

    [Fact]
    public void Other_programs_read_what_was_written()
    {
        using var read = SKBitmap.Decode(PictureFile.ToPng(new Texture(23, 17, [.. Pixels])), Kind);
        AssertNear(read.Bytes);
    }

    [Theory]
    [InlineData(SKPngEncoderFilterFlags.Sub)]
    [InlineData(SKPngEncoderFilterFlags.Up)]
    [InlineData(SKPngEncoderFilterFlags.Avg)]
    [InlineData(SKPngEncoderFilterFlags.Paeth)]
    public void What_other_programs_wrote_is_read(SKPngEncoderFilterFlags filter)
    {
        using var picture = SKImage.FromPixelCopy(Kind, Pixels);
        using var file = picture.PeekPixels()!.Encode(new SKPngEncoderOptions(filter, 6))!;
        AssertNear(PictureFile.Read(file.ToArray()).Pixels);
    }

    [Fact]
    public void A_damaged_file_is_told_from_a_good_one()
    {
        var file = PictureFile.ToPng(new Texture(23, 17, [.. Pixels]));
        for (var length = 0; length < file.Length - 12; length += 7)
        {
            Assert.Throws<InvalidDataException>(() => PictureFile.Read(file[..length]));
        }
    }

    [Fact]
    public void A_few_bytes_that_claim_to_be_a_huge_picture_are_refused()
    {
        var file = PictureFile.ToPng(new Texture(23, 17, [.. Pixels]));
        (file[18], file[22]) = (60, 60); // the upper bytes of width and height
        Assert.Contains("too large", Assert.Throws<InvalidDataException>(() => PictureFile.Read(file)).Message);
    }

    [Fact]
    public void A_better_jpeg_is_nearer_to_the_picture()
    {
        Assert.True(ErrorAt(95) < ErrorAt(20) / 2);

        static int ErrorAt(int quality) => PictureFile.Read(PictureFile.ToJpeg(new Texture(23, 17, [.. Pixels]), quality)).Pixels
            .Select((part, i) => i % 4 == 3 ? 0 : Math.Abs(part - Pixels[i])).Sum();
    }

    /// <summary>Straight colours and back again may cost a little.</summary>
    private static void AssertNear(byte[] pixels) => Assert.All(pixels.Zip(Pixels), pair => Assert.InRange(pair.First - pair.Second, -1, 1));
}
