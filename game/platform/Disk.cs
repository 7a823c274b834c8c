namespace Brindlecourt;

/// <summary>All that the game asks of the disk. Tests put one in its place that fails on purpose.</summary>
public class Disk
{
    public static Disk Current { get; set; } = new();

    /// <summary>Only a clear "no such file" is a no. A file that cannot be looked at may well be there.</summary>
    public virtual bool Exists(string path)
    {
        try
        {
            File.GetAttributes(path);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return exception is not (FileNotFoundException or DirectoryNotFoundException);
        }
    }

    public virtual byte[] Read(string path) => File.ReadAllBytes(path);

    /// <summary>Comes back when the bytes lie on the disk, not in a cache that a power cut would empty.</summary>
    public virtual void Write(string path, ReadOnlySpan<byte> data)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.Read);
        file.Write(data);
        file.Flush(flushToDisk: true);
    }

    /// <summary>Gives a file another name in one step, also when a file of that name exists.</summary>
    public virtual void Move(string from, string to) => File.Move(from, to, overwrite: true);

    /// <summary>The same for a file that exists already; what it held goes on under the name of the backup.</summary>
    public virtual void Replace(string from, string to, string backup) =>
        File.Replace(from, to, backup, ignoreMetadataErrors: true);

    /// <summary>Keeps other processes from doing the same until the answer is disposed, or this process ends in any way.</summary>
    public virtual IDisposable Claim(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
    }

    public virtual void DeleteFolder(string path)
    {
        if (Directory.Exists(path))
        {
            Directory.Delete(path, recursive: true);
        }
    }

    /// <summary>Gives another program a moment to let go of a file.</summary>
    public virtual void Pause(int milliseconds) =>
#pragma warning disable RS0030 // a few milliseconds between two attempts, rather than lost progress
        Thread.Sleep(milliseconds);
#pragma warning restore RS0030
}
