/*
 * Stores pixels as width, height and then bands, each a length followed by deflated row
 * differences. Write packs the bands in parallel and writes them in order; ReadRows hops from
 * length to length to find where they start, then unpacks the ones it needs in parallel. No band
 * refers to another, which is what lets them be handled side by side and read from the middle of a
 * picture.
 */
using System.IO.Compression;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Brindlecourt.Engine;

/// <summary>
/// Pixels in a file, made to be read fast: bands of rows that are unpacked side by side. Each row holds its difference
/// to the one above, which packs the soft gradients of our pictures to a small part of their size.
/// </summary>
public static class TextureFile
{
    /// <summary>
    /// Band heights are not stored but derived from this number on both sides, so files written
    /// with another value can't be read, and the size check would not notice.
    /// </summary>
    public const int BandBytes = 1 << 20;

    public static void Write(string file, int width, int height, byte[] pixels, CompressionLevel level = CompressionLevel.Optimal)
    {
        var rowsPerBand = RowsPerBand(width);
        // Rounded up: at a width of 2048 a band has 128 rows, so 300 rows make bands of 128, 128
        // and 44.
        var bands = new byte[(height + rowsPerBand - 1) / rowsPerBand][];
        Parallel.For(0, bands.Length, band =>
        {
            var from = band * rowsPerBand * width * 4;
            bands[band] = Pack(pixels.AsSpan(from, Math.Min(rowsPerBand * width * 4, pixels.Length - from)), width * 4, level);
        });

        // Half a file would be taken for a whole one by the next build.
        var unfinished = file + ".part";
        using (var writer = new BinaryWriter(File.Create(unfinished)))
        {
            writer.Write(width);
            writer.Write(height);
            foreach (var band in bands)
            {
                writer.Write(band.Length);
                writer.Write(band);
            }
        }

        File.Move(unfinished, file, overwrite: true);
    }

    public static byte[] Read(string file, int width, int height)
    {
        // Starts with arbitrary contents, which is fine because ReadRows fills every byte or
        // throws.
        var pixels = GC.AllocateUninitializedArray<byte>(width * height * 4);
        ReadRows(file, width, height, top: 0, pixels);
        return pixels;
    }

    /// <summary>Fills <paramref name="rows"/>, and reads no more of the file than that takes.</summary>
    /// <param name="top">The first row of a band.</param>
    public static void ReadRows(string file, int width, int height, int top, Memory<byte> rows)
    {
        var bandBytes = RowsPerBand(width) * width * 4;
        var starts = FindBands(file, width, height)[(top / RowsPerBand(width))..];
        // Each band opens the file for itself, as a stream has only one position. The last one may
        // be asked for fewer rows than it holds.
        Parallel.For(0, (rows.Length + bandBytes - 1) / bandBytes, band =>
        {
            using var packed = Open(file);
            packed.Position = starts[band];
            Unpack(packed, rows.Span.Slice(band * bandBytes, Math.Min(bandBytes, rows.Length - (band * bandBytes))), width * 4);
        });
    }

    public static int RowsPerBand(int width) => Math.Max(1, BandBytes / (width * 4));

    private static FileStream Open(string file) => new(file, FileMode.Open, FileAccess.Read, FileShare.Read, bufferSize: 0);

    /// <summary>Where each begins in the file.</summary>
    private static List<long> FindBands(string file, int width, int height)
    {
        using var reader = new BinaryReader(Open(file));
        var size = (Width: reader.ReadInt32(), Height: reader.ReadInt32());
        if (size != (width, height))
        {
            throw new InvalidDataException($"{file} holds {size.Width} x {size.Height} pixels, not {width} x {height}. Pack the pictures again.");
        }

        var starts = new List<long>();
        for (var row = 0; row < height; row += RowsPerBand(width))
        {
            var length = reader.ReadInt32();
            starts.Add(reader.BaseStream.Position);
            reader.BaseStream.Position += length;
        }

        return starts;
    }

    private static byte[] Pack(ReadOnlySpan<byte> rows, int rowBytes, CompressionLevel level)
    {
        var differences = rows.ToArray();
        // Backwards, so that the row above still has its original values: 10, 12, 15 in a column
        // become 10, 2, 3. The band's first row stays as it is.
        for (var i = differences.Length - 1; i >= rowBytes; i--)
        {
            differences[i] -= differences[i - rowBytes];
        }

        var packed = new MemoryStream();
        using (var deflate = new DeflateStream(packed, level))
        {
            deflate.Write(differences);
        }

        // Only after the deflate stream is closed, which writes out its last bytes; ToArray still
        // works on the closed MemoryStream.
        return packed.ToArray();
    }

    private static void Unpack(Stream packed, Span<byte> rows, int rowBytes)
    {
        using (var deflate = new DeflateStream(packed, CompressionMode.Decompress))
        {
            // Stops once the rows are full, even inside a band, and throws if the band ends too
            // early.
            deflate.ReadExactly(rows);
        }

        // From the top down, since each row needs the finished one above it.
        for (var row = rowBytes; row < rows.Length; row += rowBytes)
        {
            Add(rows.Slice(row - rowBytes, rowBytes), rows.Slice(row, rowBytes));
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Add(ReadOnlySpan<byte> above, Span<byte> row)
    {
        var wideAbove = MemoryMarshal.Cast<byte, Vector<byte>>(above);
        var wideRow = MemoryMarshal.Cast<byte, Vector<byte>>(row);
        for (var i = 0; i < wideRow.Length; i++)
        {
            wideRow[i] += wideAbove[i];
        }

        // The bytes that fill no whole vector: with 32 byte vectors, a row of 100 bytes leaves the
        // last 4.
        for (var i = wideRow.Length * Vector<byte>.Count; i < row.Length; i++)
        {
            row[i] += above[i];
        }
    }
}
