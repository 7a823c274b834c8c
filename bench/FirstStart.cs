/*
 * Times the opening of the save file and the first read of each public static property of
 * UserDataAccessorManager, and counts the disk writes this causes. The counting disk has to be in
 * place before the file is opened, and the usual kind of disk returns afterwards.
 */
using System.Diagnostics;
using System.Reflection;
using System.Text.Json;

namespace Brindlecourt.Bench;

/// <summary>How long a new player waits until all their values are saved for the first time.</summary>
internal static class FirstStart
{
    public static (double Seconds, int Values, int Writes) Measure()
    {
        Disk.Current = new CountingDisk();
        var start = Stopwatch.GetTimestamp();
        UserDataAccessorManager.OpenSaveFile();
        foreach (var accessor in typeof(UserDataAccessorManager).GetProperties(BindingFlags.Static | BindingFlags.Public))
        {
            accessor.GetValue(null);
        }

        // The clock is read before the saved JSON is parsed to count its top-level values.
        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        Disk.Current = new Disk();
        return (seconds, JsonDocument.Parse(File.ReadAllText(SaveFile.FilePath)).RootElement.GetPropertyCount(), CountingDisk.Writes);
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
