namespace Brindlecourt.Tests;

public sealed class FileUtilityTests : IDisposable
{
    private readonly TestSave _save = new();
    private readonly string _path = Path.Combine(PlatformUtility.GetWritablePath(), "photos", "room.png");

    public void Dispose() => _save.Dispose();

    [Theory]
    [InlineData(FileSaveResult.SharingViolation, new[] { 1, 6, 11, 16 })]
    [InlineData(FileSaveResult.DiskFull, new[] { 11, 16 })]
    [InlineData(FileSaveResult.Unknown, new int[0])]
    public void A_write_that_keeps_failing_leaves_the_old_file(FileSaveResult kind, int[] pauses)
    {
        Assert.Equal(FileSaveResult.Success, FileUtility.WriteAllTexts(_path, "old"));
        _save.Drive.OnWrite = _ => kind switch
        {
            FileSaveResult.SharingViolation => FailingDisk.InUse(),
            FileSaveResult.DiskFull => FailingDisk.Full(),
            _ => FailingDisk.Broken(),
        };

        Assert.Equal(kind, FileUtility.WriteAllTexts(_path, "new one"));
        Assert.Equal(pauses, _save.Drive.Pauses);
        Assert.Equal("old", File.ReadAllText(_path));

        _save.Drive.Heal();
        Assert.Equal(FileSaveResult.Success, FileUtility.WriteAllTexts(_path, "new"));
        Assert.Equal([_path], Directory.GetFiles(Path.GetDirectoryName(_path)!));
        Assert.Equal("new", File.ReadAllText(_path));
    }

    [Fact]
    public void The_real_disk_tells_a_file_in_use_from_other_failures()
    {
        Disk.Current = new Disk();
        Assert.Equal(FileSaveResult.Success, FileUtility.WriteAllTexts(_path, "photo"));
        Assert.Equal("photo", File.ReadAllText(_path));
        using var user = new FileStream(_path, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        var error = Assert.Throws<IOException>(() => File.ReadAllBytes(_path));
        Assert.Equal(FileSaveResult.SharingViolation, FileUtility.GetError(error));
        Assert.Equal(FileSaveResult.Unknown, FileUtility.GetError(new FileNotFoundException()));
    }
}
