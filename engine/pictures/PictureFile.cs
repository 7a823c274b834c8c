/*
 * Converts between textures, whose colours are premultiplied by alpha, and picture files, whose
 * colours are not. Read checks the size in the file's header, decodes to four bytes a pixel and
 * premultiplies them in place. ToPng goes the other way on a copy, while ToJpeg hands over the
 * premultiplied bytes as they are.
 */
using StbImageSharp;
using StbImageWriteSharp;
using ReadParts = StbImageSharp.ColorComponents;
using WriteParts = StbImageWriteSharp.ColorComponents;

namespace Brindlecourt.Engine;

/// <summary>Pictures as PNG and JPEG, as albums and other programs keep them.</summary>
public static class PictureFile
{
    private const int MostPixels = 4096 * 4096;

    public static byte[] ToPng(Texture picture)
    {
        var file = new MemoryStream();
        new ImageWriter().WritePng(Straighten(picture.Pixels), picture.Width, picture.Height, WriteParts.RedGreenBlueAlpha, file);
        return file.ToArray();
    }

    /// <summary>What is transparent becomes black.</summary>
    /// <param name="quality">From 1 to 100.</param>
    public static byte[] ToJpeg(Texture picture, int quality)
    {
        var file = new MemoryStream();
        // JPEG keeps no alpha, and a premultiplied colour already is that colour over black: half
        // transparent white, stored as 128 in each part, comes out as grey 128.
        new ImageWriter().WriteJpg(picture.Pixels, picture.Width, picture.Height, WriteParts.RedGreenBlueAlpha, file, quality);
        return file.ToArray();
    }

    /// <exception cref="InvalidDataException">The file is damaged, huge, or no picture.</exception>
    public static Texture Read(byte[] file)
    {
        // The size is checked before anything is decoded, and as a long, since 65536 x 65536 would
        // wrap to 0 in an int. The exception thrown for it is not among the kinds caught below and
        // leaves unchanged.
        try
        {
            // A few bytes can claim to be a picture of gigabytes.
            if (ImageInfo.FromStream(new MemoryStream(file)) is not { Width: > 0, Height: > 0 } info || (long)info.Width * info.Height > MostPixels)
            {
                throw new InvalidDataException("This is no picture, or one that is too large.");
            }

            var picture = ImageResult.FromMemory(file, ReadParts.RedGreenBlueAlpha);
            Premultiply(picture.Data);
            return new Texture(picture.Width, picture.Height, picture.Data);
        }
        catch (Exception exception) when (exception is InvalidOperationException or IndexOutOfRangeException or ArgumentException)
        {
            throw new InvalidDataException($"The picture is damaged: {exception.Message}", exception);
        }
    }

    private static void Premultiply(Span<byte> pixels)
    {
        for (var i = 0; i < pixels.Length; i += 4)
        {
            int alpha = pixels[i + 3];
            for (var j = i; j < i + 3; j++)
            {
                // Adding 127 rounds to the nearest: 200 at alpha 128 gives 25727 / 255 = 100.
                pixels[j] = (byte)(((pixels[j] * alpha) + 127) / 255);
            }
        }
    }

    /// <summary>From premultiplied colours to those that other programs expect.</summary>
    private static byte[] Straighten(byte[] premultiplied)
    {
        // A copy, because the array belongs to the texture, which must stay premultiplied.
        byte[] pixels = [.. premultiplied];
        for (var i = 0; i < pixels.Length; i += 4)
        {
            int alpha = pixels[i + 3];
            // Alpha 0 would divide by zero, and at 255 the colours are right already.
            for (var j = i; j < i + 3 && alpha is > 0 and < 255; j++)
            {
                pixels[j] = (byte)Math.Min(255, ((pixels[j] * 255) + (alpha / 2)) / alpha);
            }
        }

        return pixels;
    }
}
