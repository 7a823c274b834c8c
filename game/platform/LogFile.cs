namespace Brindlecourt;

/// <summary>A file of lines in the folder Logs that never grows beyond two parts.</summary>
public sealed class LogFile(string name)
{
    private const long PartBytes = 512 * 1024;

    private readonly Lock _gate = new();

    public string FilePath => Path.Combine(PlatformUtility.GetWritablePath(), "Logs", name);

    /// <summary>What the full file is called when a new one begins.</summary>
    public string OldFilePath => FilePath + ".old";

    /// <summary>Both parts. Unlike a line that is lost, a failure here is thrown.</summary>
    public void Delete()
    {
        foreach (var path in new[] { FilePath, OldFilePath }.Where(File.Exists))
        {
            File.Delete(path);
        }
    }

    public void Append(string line)
    {
        lock (_gate)
        {
            try
            {
                Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
                if (new FileInfo(FilePath) is { Exists: true, Length: > PartBytes } full)
                {
                    full.MoveTo(OldFilePath, overwrite: true);
                }

                File.AppendAllText(FilePath, line + Environment.NewLine);
            }
            catch (Exception exception) when (FileUtility.IsDiskError(exception))
            {
                // A log that cannot be written must not be what ends the game.
            }
        }
    }
}
