namespace Brindlecourt.Tests;

/// <summary>A disk that works until a test tells it otherwise. It waits for nothing, not even for the device.</summary>
internal sealed class FailingDisk : Disk
{
    /// <summary>What a step with this file ends in; null lets it pass.</summary>
    public Func<string, Exception?> OnRead { get; set; } = static _ => null;

    /// <summary>A write that fails has already written half of its bytes.</summary>
    public Func<string, Exception?> OnWrite { get; set; } = static _ => null;

    public Func<string, Exception?> OnMove { get; set; } = static _ => null;

    public Func<string, Exception?> OnDelete { get; set; } = static _ => null;

    /// <summary>Every change seems to succeed, and none takes place.</summary>
    public bool IsCutOff { get; set; }

    public int WriteCount { get; private set; }

    public List<int> Pauses { get; } = [];

    public static IOException Full() => Error("The disk is full.", windows: 112, mac: 28, linux: 28);

    public static IOException InUse() => Error("Somebody else uses the file.", windows: 32, mac: 35, linux: 11);

    public static IOException Broken() => new("The disk does not answer.");

    /// <summary>Every step fails with this until <see cref="Heal"/>.</summary>
    public void Fail(Func<Exception> error) => OnRead = OnWrite = OnMove = OnDelete = _ => error();

    public void Heal() => OnRead = OnWrite = OnMove = OnDelete = static _ => null;

    public override byte[] Read(string path)
    {
        ThrowIfAny(OnRead(path));
        return base.Read(path);
    }

    public override void Write(string path, ReadOnlySpan<byte> data)
    {
        if (IsCutOff)
        {
            return;
        }

        WriteCount++;
        var error = OnWrite(path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, error is null ? data : data[..(data.Length / 2)]);
        ThrowIfAny(error);
    }

    public override void Move(string from, string to)
    {
        ThrowIfAny(OnMove(from));
        if (!IsCutOff)
        {
            base.Move(from, to);
        }
    }

    public override void Replace(string from, string to, string backup)
    {
        ThrowIfAny(OnMove(from));
        if (!IsCutOff)
        {
            base.Replace(from, to, backup);
        }
    }

    public override void DeleteFolder(string path)
    {
        ThrowIfAny(OnDelete(path));
        base.DeleteFolder(path);
    }

    public override void Pause(int milliseconds) => Pauses.Add(milliseconds);

    private static IOException Error(string text, int windows, int mac, int linux) =>
        new(text, OperatingSystem.IsWindows() ? unchecked((int)0x80070000) | windows : OperatingSystem.IsMacOS() ? mac : linux);

    private static void ThrowIfAny(Exception? error)
    {
        if (error is not null)
        {
            throw error;
        }
    }
}
