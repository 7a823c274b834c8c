namespace Brindlecourt;

/// <summary>Writes files so that a crash leaves the old file or the new one under its name, never a part.</summary>
public static class FileUtility
{
    public static FileSaveResult WriteAllBytes(string path, ReadOnlySpan<byte> data)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            using (var file = File.Create(path + ".tmp"))
            {
                file.Write(data);
                file.Flush(flushToDisk: true);
            }

            File.Move(path + ".tmp", path, overwrite: true);
            return FileSaveResult.Success;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return FileSaveResult.Unknown;
        }
    }
}
