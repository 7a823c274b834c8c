using System.Security.Cryptography;
using System.Text.Json;

namespace Brindlecourt;

/// <summary>
/// Files that hold one JSON document, packed with gzip and encrypted: 16 bytes of salt, 16 bytes of initialisation vector,
/// then the document. Some bytes of the salt and the vector have changed places.
/// </summary>
public static class LocalDataSerializer
{
    private const int PartLength = 16;
    private const int HeaderLength = 2 * PartLength;
    private const int ITERATION_COUNT = 17;

    private static ReadOnlySpan<byte> SwappedBytes => [1, 2, 6, 9, 13];

    /// <summary>Reads a file of the writable folder; a full path stands for itself.</summary>
    /// <inheritdoc cref="LoadEncryptedJson{T}(byte[])"/>
    public static T? LoadEncryptedJson<T>(string fileName)
    {
        var path = Path.Combine(PlatformUtility.GetWritablePath(), fileName);
        return File.Exists(path) ? LoadEncryptedJson<T>(File.ReadAllBytes(path)) : default;
    }

    /// <returns>Nothing when there is no such file, or when its document is no proper JSON for the type.</returns>
    /// <exception cref="InvalidDataException">The file is damaged or was encrypted for somebody else.</exception>
    public static T? LoadEncryptedJson<T>(byte[] encryptedBytes)
    {
        var json = Decrypt(encryptedBytes);
        try
        {
            return JsonSerializer.Deserialize<T>(json, JsonResolver.Options);
        }
        catch (JsonException exception)
        {
            Log.Warning($"A document of {typeof(T)} cannot be read: {exception.Message}");
            return default;
        }
    }

    /// <summary>Replaces a file of the writable folder, whole or not at all; a full path stands for itself.</summary>
    public static FileSaveResult SaveAsEncryptedJson<T>(T? data, string fileName)
    {
        if (data is null)
        {
            return FileSaveResult.FailToSerialize;
        }

        var bytes = Encrypt(JsonSerializer.SerializeToUtf8Bytes(data, JsonResolver.Options));
        return FileUtility.WriteAllBytes(Path.Combine(PlatformUtility.GetWritablePath(), fileName), bytes);
    }

    private static byte[] Encrypt(byte[] json)
    {
        var header = RandomNumberGenerator.GetBytes(HeaderLength);
        using var aes = CreateCipher(header);
        var document = aes.EncryptCbc(Gzip.Pack(json), header.AsSpan(PartLength));
        SwapHeader(header);
        return [.. header, .. document];
    }

    private static byte[] Decrypt(byte[] bytes)
    {
        if (bytes.Length < HeaderLength)
        {
            throw new InvalidDataException($"{bytes.Length} bytes are too few for an encrypted document.");
        }

        var header = bytes[..HeaderLength];
        SwapHeader(header);
        using var aes = CreateCipher(header);
        try
        {
            // To the last byte before anything is unpacked: damage at the end shows only there.
            return Gzip.Unpack(aes.DecryptCbc(bytes.AsSpan(HeaderLength), header.AsSpan(PartLength)));
        }
        catch (CryptographicException exception)
        {
            throw new InvalidDataException("An encrypted document is damaged.", exception);
        }
    }

    private static Aes CreateCipher(ReadOnlySpan<byte> header)
    {
        var aes = Aes.Create();
        aes.Key = Rfc2898DeriveBytes.Pbkdf2(
            BuildSettings.Current.TablePassword, header[..PartLength], ITERATION_COUNT, HashAlgorithmName.SHA1, PartLength);
        return aes;
    }

    private static void SwapHeader(byte[] header)
    {
        foreach (var i in SwappedBytes)
        {
            (header[i], header[i + PartLength]) = (header[i + PartLength], header[i]);
        }
    }
}
