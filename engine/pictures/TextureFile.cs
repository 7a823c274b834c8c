using System.IO.Compression;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Brindlecourt.Engine;

/// <summary>
/// Pixels in a file, made to be read fast: bands of rows that are unpacked side by side. Each row holds its difference
/// to the one above, which packs the soft gradients of our pictures to a small part of their size.
/// </summary>
public static class TextureFile
{
    private const int BandBytes = 1 << 20;

    public static void Write(string file, int width, int height, byte[] pixels, CompressionLevel level = CompressionLevel.Optimal)
    {
        var rowsPerBand = RowsPerBand(width);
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
        var data = File.ReadAllBytes(file);
        var numbers = MemoryMarshal.Cast<byte, int>(data.AsSpan(0, 8));
        if (numbers[0] != width || numbers[1] != height)
        {
            throw new InvalidDataException($"{file} holds {numbers[0]} x {numbers[1]} pixels, not {width} x {height}. Pack the pictures again.");
        }

        var pixels = GC.AllocateUninitializedArray<byte>(width * height * 4);
        var rowsPerBand = RowsPerBand(width);
        var bands = new List<(int From, int Length)>();
        for (var at = 8; at < data.Length;)
        {
            var length = BitConverter.ToInt32(data, at);
            bands.Add((at + 4, length));
            at += 4 + length;
        }

        Parallel.For(0, bands.Count, band =>
        {
            var from = band * rowsPerBand * width * 4;
            using var packed = new MemoryStream(data, bands[band].From, bands[band].Length);
            Unpack(packed, pixels.AsSpan(from, Math.Min(rowsPerBand * width * 4, pixels.Length - from)), width * 4);
        });
        return pixels;
    }

    private static int RowsPerBand(int width) => Math.Max(1, BandBytes / (width * 4));

    private static byte[] Pack(ReadOnlySpan<byte> rows, int rowBytes, CompressionLevel level)
    {
        var differences = rows.ToArray();
        for (var i = differences.Length - 1; i >= rowBytes; i--)
        {
            differences[i] -= differences[i - rowBytes];
        }

        var packed = new MemoryStream();
        using (var deflate = new DeflateStream(packed, level))
        {
            deflate.Write(differences);
        }

        return packed.ToArray();
    }

    private static void Unpack(Stream packed, Span<byte> rows, int rowBytes)
    {
        using (var deflate = new DeflateStream(packed, CompressionMode.Decompress))
        {
            deflate.ReadExactly(rows);
        }

        for (var row = rowBytes; row < rows.Length; row += rowBytes)
        {
            Add(rows.Slice(row - rowBytes, rowBytes), rows.Slice(row, rowBytes));
        }
    }

    private static void Add(ReadOnlySpan<byte> above, Span<byte> row)
    {
        var wideAbove = MemoryMarshal.Cast<byte, Vector<byte>>(above);
        var wideRow = MemoryMarshal.Cast<byte, Vector<byte>>(row);
        for (var i = 0; i < wideRow.Length; i++)
        {
            wideRow[i] += wideAbove[i];
        }

        for (var i = wideRow.Length * Vector<byte>.Count; i < row.Length; i++)
        {
            row[i] += above[i];
        }
    }
}
