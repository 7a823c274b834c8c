namespace Brindlecourt.Content;

/// <summary>Two builds may run at once, but one packer at a time writes into an output folder.</summary>
public static class PackerLock
{
    /// <summary>Waits for the other packer. Its end frees the lock, however it ends; the empty file stays.</summary>
    /// <param name="report">Gets a line when there is something to wait for.</param>
    public static IDisposable Take(string output, Action<string> report)
    {
        var file = Path.Combine(output, "packer.lock");
        for (var hasReported = false; ; Disk.Current.Pause(100))
        {
            try
            {
                return Disk.Current.Claim(file);
            }
            catch (IOException exception) when (FileUtility.GetError(exception) == FileSaveResult.SharingViolation)
            {
                if (!hasReported)
                {
                    report("waiting for another build, which is packing the content");
                    hasReported = true;
                }
            }
        }
    }
}
