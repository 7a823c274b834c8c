using System.Runtime.CompilerServices;

namespace Brindlecourt.Tests;

/// <summary>Each game of a test writes dozens of small files and deletes them again. On a busy disk that takes longer than the test.</summary>
internal static class MemoryFolder
{
    private const string Path = "/dev/shm";
    private const long LeastBytes = 1_000_000_000;

    [ModuleInitializer]
    internal static void TakeTemporaryFiles()
    {
        if (Directory.Exists(Path) && new DriveInfo(Path).AvailableFreeSpace > LeastBytes)
        {
            Environment.SetEnvironmentVariable("TMPDIR", Path);
        }
    }
}
