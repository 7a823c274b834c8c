/*
 * Writes and reads PNG files without an imaging library, leaving only the compression to
 * ZLibStream. Write puts the signature, a header, one data chunk from Pack and an end chunk in a
 * row, each chunk closed by a checksum. Read walks the chunks, collects header and data, checks
 * the header and lets Unpack rebuild the pixels. Files hold straight colours and textures
 * premultiplied ones, so Pack and Unpack convert on the way. Both keep the previous row in the
 * form the file has, because rows are stored as differences from their neighbours.
 */
using System.Buffers.Binary;
using System.IO.Compression;

namespace Brindlecourt.Engine;

/// <summary>Pictures as PNG, as albums and other programs keep them.</summary>
public static class PngFile
{
    private const int HeaderLength = 13;
    /// <summary>
    /// Keeps the sizes within an int: 16384 x 16384 pixels of 4 bytes are 1,073,741,824 bytes.
    /// </summary>
    private const int LargestSide = 16384;
    private const uint HeaderChunk = 0x49484452;
    private const uint DataChunk = 0x49444154;
    private const uint EndChunk = 0x49454E44;

    private static readonly byte[] Signature = [0x89, 0x50, 0x4E, 0x47, 0x0D, 0x0A, 0x1A, 0x0A];
    /// <summary>
    /// One entry for each value of a byte, so that Add takes a whole byte in one step instead of
    /// eight.
    /// </summary>
    private static readonly uint[] CheckSums = [.. Enumerable.Range(0, 256).Select(CheckSumOf)];

    /// <summary>
    /// The order matters: these are the numbers 0 to 4 that stand before each row in the file.
    /// </summary>
    private enum Filter : byte
    {
        None,
        Left,
        Up,
        Average,
        Paeth,
    }

    public static byte[] Write(Texture picture)
    {
        // The last three bytes stay 0, for the standard compression, the standard filters and no
        // interlacing. Read asks for the same.
        var header = new byte[HeaderLength];
        BinaryPrimitives.WriteInt32BigEndian(header, picture.Width);
        BinaryPrimitives.WriteInt32BigEndian(header.AsSpan(4), picture.Height);
        (header[8], header[9]) = (8, 6); // bits of each part, red to alpha
        var file = new MemoryStream();
        file.Write(Signature);
        WriteChunk(file, HeaderChunk, header);
        WriteChunk(file, DataChunk, Pack(picture));
        WriteChunk(file, EndChunk, []);
        return file.ToArray();
    }

    /// <summary>Reads a picture with eight bits for each part, as almost all are.</summary>
    /// <exception cref="InvalidDataException">The file is damaged or of another kind.</exception>
    public static Texture Read(ReadOnlySpan<byte> file)
    {
        if (!file.StartsWith(Signature))
        {
            throw new InvalidDataException("This is no PNG file.");
        }

        var (header, data) = (Array.Empty<byte>(), new MemoryStream());
        // A chunk is 12 bytes longer than its content: 4 for the length, 4 for the kind and 4 for
        // the checksum behind it.
        for (var at = Signature.Length; at + 12 <= file.Length;)
        {
            var length = BinaryPrimitives.ReadInt32BigEndian(file[at..]);
            var kind = BinaryPrimitives.ReadUInt32BigEndian(file[(at + 4)..]);
            // The length comes from the file, so it is compared with what remains; adding it to
            // the position first could overflow.
            if (length < 0 || length > file.Length - at - 12)
            {
                throw new InvalidDataException("The PNG file ends too early.");
            }

            var content = file.Slice(at + 8, length);
            header = kind == HeaderChunk ? content.ToArray() : header;
            // The compressed stream may be split over several data chunks at any byte, so the
            // pieces are joined before unpacking. Chunks of unknown kinds are passed over.
            if (kind == DataChunk)
            {
                data.Write(content);
            }

            at += 12 + length;
        }

        // Colour type 2 is red, green and blue, 6 has alpha as well. A file without a header chunk
        // leaves the array empty and fails here too.
        if (header is not [_, _, _, _, _, _, _, _, 8, 2 or 6, 0, 0, 0])
        {
            throw new InvalidDataException("Only PNG files with eight bits for each of red, green, blue and alpha are read.");
        }

        var (width, height) = (BinaryPrimitives.ReadInt32BigEndian(header), BinaryPrimitives.ReadInt32BigEndian(header.AsSpan(4)));
        if (width is < 1 or > LargestSide || height is < 1 or > LargestSide)
        {
            throw new InvalidDataException($"A PNG file of {width} x {height} pixels is not read.");
        }

        // Writing left the position at the end, where unpacking would find nothing.
        data.Position = 0;
        return Unpack(data, width, height, header[9] == 6 ? 4 : 3);
    }

    private static byte[] Pack(Texture picture)
    {
        var packed = new MemoryStream();
        // The stream must be closed before the result is taken, since closing writes the last
        // compressed bytes.
        using (var zlib = new ZLibStream(packed, CompressionLevel.Optimal))
        {
            var rowBytes = picture.Width * 4;
            var (row, above) = (new byte[rowBytes], new byte[rowBytes]);
            var differences = new byte[rowBytes + 1];
            for (var y = 0; y < picture.Height; y++)
            {
                (row, above) = (above, row);
                // Copied first, so that straightening does not touch the picture itself.
                picture.Pixels.AsSpan(y * rowBytes, rowBytes).CopyTo(row);
                Straighten(row);
                differences[0] = (byte)Filter.Up;
                for (var i = 0; i < rowBytes; i++)
                {
                    // Differences wrap around: 10 below 250 is stored as 16, and reading adds 250
                    // + 16 = 266, which is 10 again in a byte.
                    differences[i + 1] = (byte)(row[i] - (y == 0 ? 0 : above[i]));
                }

                zlib.Write(differences);
            }
        }

        return packed.ToArray();
    }

    private static Texture Unpack(Stream data, int width, int height, int pixelBytes)
    {
        var picture = new Texture(width, height);
        using var zlib = new ZLibStream(data, CompressionMode.Decompress);
        var rowBytes = width * pixelBytes;
        var (row, above) = (new byte[rowBytes], new byte[rowBytes]);
        for (var y = 0; y < height; y++)
        {
            (row, above) = (above, row);
            // At the end of the data this is -1, but then the row below it is short as well and
            // the exception there is thrown.
            var filter = (Filter)zlib.ReadByte();
            if (zlib.ReadAtLeast(row, rowBytes, throwOnEndOfStream: false) < rowBytes)
            {
                throw new InvalidDataException("The PNG file ends too early.");
            }

            for (var i = 0; i < rowBytes; i++)
            {
                // The row is restored in place from left to right, so the byte one pixel to the
                // left is already final. Outside the picture neighbours count as 0.
                int left = i < pixelBytes ? 0 : row[i - pixelBytes], aboveLeft = i < pixelBytes ? 0 : above[i - pixelBytes];
                row[i] += filter switch
                {
                    Filter.None => 0,
                    Filter.Left => (byte)left,
                    Filter.Up => above[i],
                    Filter.Average => (byte)((left + above[i]) / 2),
                    Filter.Paeth => (byte)Paeth(left, above[i], aboveLeft),
                    _ => throw new InvalidDataException("The PNG file is damaged."),
                };
            }

            for (var x = 0; x < width; x++)
            {
                var alpha = pixelBytes == 4 ? row[(x * 4) + 3] : 255;
                var pixel = picture.Pixels.AsSpan(((y * width) + x) * 4, 4);
                for (var i = 0; i < 3; i++)
                {
                    // The result goes to the picture and not back into the row, because the next
                    // row's filters need the straight values. With alpha 255 the colour stays as
                    // it is.
                    pixel[i] = (byte)(((row[(x * pixelBytes) + i] * alpha) + 127) / 255);
                }

                pixel[3] = (byte)alpha;
            }
        }

        return picture;
    }

    /// <summary>From premultiplied colours to those that other programs expect.</summary>
    private static void Straighten(Span<byte> row)
    {
        for (var i = 0; i < row.Length; i += 4)
        {
            int alpha = row[i + 3];
            for (var j = i; j < i + 3 && alpha > 0; j++)
            {
                // The limit holds a colour that is greater than its alpha, such as 200 at alpha
                // 100, which would give 510.
                row[j] = (byte)Math.Min(255, ((row[j] * 255) + (alpha / 2)) / alpha);
            }
        }
    }

    /// <summary>The neighbour that comes nearest to where the three of them lead.</summary>
    private static int Paeth(int left, int above, int aboveLeft)
    {
        // The estimate is left + above - aboveLeft, and these are its distances from each. For 10,
        // 20 and 12 it is 18, with distances 8, 2 and 6, so above wins. Ties go to left, then
        // above, as the format demands.
        var toLeft = Math.Abs(above - aboveLeft);
        var toAbove = Math.Abs(left - aboveLeft);
        var toAboveLeft = Math.Abs(left + above - (2 * aboveLeft));
        return toLeft <= toAbove && toLeft <= toAboveLeft ? left : toAbove <= toAboveLeft ? above : aboveLeft;
    }

    private static void WriteChunk(Stream file, uint kind, ReadOnlySpan<byte> content)
    {
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, content.Length);
        file.Write(number);
        BinaryPrimitives.WriteUInt32BigEndian(number, kind);
        file.Write(number);
        file.Write(content);
        // The checksum covers kind and content but not the length. The number still holds the kind
        // while the sum is taken, and is overwritten after that.
        BinaryPrimitives.WriteUInt32BigEndian(number, ~Add(Add(uint.MaxValue, number), content));
        file.Write(number);
    }

    /// <summary>
    /// Carries a running CRC-32 on, so that a sum can go over several pieces. The caller starts
    /// with all bits set and inverts the end result.
    /// </summary>
    private static uint Add(uint sum, ReadOnlySpan<byte> bytes)
    {
        foreach (var value in bytes)
        {
            sum = CheckSums[(sum ^ value) & 0xFF] ^ (sum >> 8);
        }

        return sum;
    }

    /// <summary>
    /// Works out a table entry bit by bit, lowest first. For 128, seven shifts leave 1, and the
    /// eighth step gives 0xEDB88320.
    /// </summary>
    private static uint CheckSumOf(int value)
    {
        var sum = (uint)value;
        for (var bit = 0; bit < 8; bit++)
        {
            sum = (sum & 1) != 0 ? 0xEDB88320 ^ (sum >> 1) : sum >> 1;
        }

        return sum;
    }
}
