using System.IO.Compression;

namespace Brindlecourt;

/// <summary>The packing of tables, stages and backups.</summary>
public static class Gzip
{
    public static byte[] Pack(ReadOnlySpan<byte> bytes)
    {
        using var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.SmallestSize))
        {
            gzip.Write(bytes);
        }

        return packed.ToArray();
    }

    /// <exception cref="InvalidDataException">The bytes are damaged.</exception>
    public static byte[] Unpack(byte[] packed)
    {
        using var gzip = new GZipStream(new MemoryStream(packed), CompressionMode.Decompress);
        using var bytes = new MemoryStream();
        gzip.CopyTo(bytes);
        return bytes.ToArray();
    }

    /// <summary>UTF-8, with or without a byte order mark.</summary>
    /// <inheritdoc cref="Unpack"/>
    public static string UnpackText(byte[] packed)
    {
        using var reader = new StreamReader(new MemoryStream(Unpack(packed)));
        return reader.ReadToEnd();
    }
}
