namespace Brindlecourt.Tests;

public sealed class CrashLogTests : IDisposable
{
    private readonly TestSave _save = new();
    private readonly TestWorld _world = new() { ExpectsErrors = true };

    private static string Text => File.ReadAllText(CrashReporter.File.FilePath);

    public void Dispose()
    {
        _world.Dispose();
        _save.Dispose();
    }

    [Fact]
    public void Reports_from_before_the_start_are_written_with_the_later_ones()
    {
        CloudServicesManager.AddLog("The door sticks.");
        CloudServicesManager.SendLog("Load Fail", "info", "rust");
        Assert.False(File.Exists(CrashReporter.File.FilePath));

        PlayerPreferences.Set(ProfileDataAccessor.USER_ID_IN_PLAYER_PREFERENCE, "12,34");
        SceneObjectUtility.CreateComponentObject<CloudServicesManager>("CloudServicesManager");
        CloudServicesManager.SendLog("Save Fail");
        Log.Error("A bell fell.", new InvalidOperationException("The rope was frayed."));

        Assert.Contains("The door sticks.", Text);
        Assert.Contains("REPORT Load Fail [info: rust] [user: 12,34]", Text);
        Assert.Contains("REPORT Save Fail [user: 12,34]", Text);
        Assert.Contains("The rope was frayed.", Text);
    }

    [Fact]
    public void The_log_never_grows_beyond_two_parts()
    {
        var reporter = new CrashReporter();
        var line = new string('x', 100_000);
        for (var i = 0; i < 13; i++)
        {
            reporter.AddLog(line);
        }

        Assert.InRange(new FileInfo(CrashReporter.File.FilePath).Length, 1, 700_000);
        Assert.InRange(new FileInfo(CrashReporter.File.OldFilePath).Length, 500_000, 700_000);
        Assert.Equal(2, Directory.GetFiles(Path.GetDirectoryName(CrashReporter.File.FilePath)!).Length);
    }
}
