using System.Text;
using ICSharpCode.SharpZipLib.Zip;

namespace Brindlecourt;

/// <summary>
/// The files in which stages travel: zip archives with a password, in which each stage is packed once more by itself.
/// </summary>
public static class PuzzleStageArchiver
{
    private static string Password => BuildSettings.Current.StageArchivePassword;

    /// <summary>Every entry by its full name, still packed; none when the file cannot be read to its end.</summary>
    public static Dictionary<string, byte[]>? Extract(string inputPath)
    {
        try
        {
            var entries = new Dictionary<string, byte[]>();
            using var archive = new ZipInputStream(new MemoryStream(Disk.Current.Read(inputPath))) { Password = Password };
            while (archive.GetNextEntry() is { } entry)
            {
                if (entry.IsFile)
                {
                    using var content = new MemoryStream();
                    archive.CopyTo(content);
                    entries[entry.Name] = content.ToArray();
                }
            }

            return entries;
        }
        catch (Exception exception)
        {
            // Damaged bytes lead the library into failures of many kinds.
            CloudServicesManager.AddLog($"Failed to unzip({inputPath}) PuzzleStageArchive: {exception}");
            return null;
        }
    }

    /// <summary>An archive of packed stages by name.</summary>
    public static byte[] Create(IEnumerable<KeyValuePair<string, byte[]>> entries)
    {
        using var bytes = new MemoryStream();
        using (var archive = new ZipOutputStream(bytes) { Password = Password })
        {
            foreach (var (name, content) in entries)
            {
                archive.PutNextEntry(new ZipEntry(name) { DateTime = new DateTime(2000, 1, 1) });
                archive.Write(content);
            }
        }

        return bytes.ToArray();
    }

    /// <exception cref="InvalidDataException">The stage is damaged.</exception>
    public static string DecodeJson(byte[] bytes) => Gzip.UnpackText(bytes);

    public static byte[] EncodeJson(string json) => Gzip.Pack(Encoding.UTF8.GetBytes(json));
}
