using System.Diagnostics;
using System.Reflection;
using System.Text.Json;

namespace Brindlecourt.Bench;

/// <summary>How long a new player waits until all their values are saved for the first time. The goal is well under a second.</summary>
internal static class FirstStart
{
    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("bench");
        PlatformUtility.SetWritablePath(folder.FullName);
        Disk.Current = new CountingDisk();

        var watch = Stopwatch.StartNew();
        UserDataAccessorManager.OpenSaveFile();
        foreach (var accessor in typeof(UserDataAccessorManager).GetProperties(BindingFlags.Static | BindingFlags.Public))
        {
            accessor.GetValue(null);
        }

        var seconds = watch.Elapsed.TotalSeconds;
        var values = JsonDocument.Parse(File.ReadAllText(SaveFile.FilePath)).RootElement.GetPropertyCount();
        Console.WriteLine($"First start: {values} values saved in {CountingDisk.Writes} writes and {seconds:0.000} s");
        folder.Delete(recursive: true);
    }

    private sealed class CountingDisk : Disk
    {
        public static int Writes { get; private set; }

        public override void Write(string path, ReadOnlySpan<byte> data)
        {
            Writes++;
            base.Write(path, data);
        }
    }
}
