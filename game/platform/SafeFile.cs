/*
 * Writes a neighbouring .tmp file, then renames it over the target; IO and access errors become a
 * result code.
 */
namespace Brindlecourt;

/// <summary>Replaces a file whole or not at all.</summary>
public static class SafeFile
{
    public static FileSaveResult Replace(string path, byte[] bytes)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            var beside = path + ".tmp";
            using (var file = File.Create(beside))
            {
                file.Write(bytes);
                file.Flush(flushToDisk: true);
            }

            // By now the new bytes are flushed and the file closed; a failure before this leaves
            // the old file untouched.
            File.Move(beside, path, overwrite: true);
            return FileSaveResult.Success;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return FileSaveResult.Unknown;
        }
    }
}
