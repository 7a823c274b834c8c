namespace Brindlecourt.Tests;

public sealed class SaveFileTests : IDisposable
{
    private const string Latest = """{"Coins":2}""";
    private const string Former = """{"Coins":1}""";

    private readonly TestTables _tables = new();
    private readonly TestSave _save = new();

    private static int Coins => new UserDataObject<int>("Coins", 0).Value;

    public void Dispose()
    {
        _save.Dispose();
        _tables.Dispose();
    }

    [Theory]
    [InlineData(Latest, Former, 2)]
    [InlineData("""{"Coins":""", Former, 1)] // cut off
    [InlineData("""{"Coins":2,"Name":"\ud800"}""", Former, 1)]
    [InlineData("""{"Coins":2,"\ud800":1}""", Former, 1)]
    [InlineData("", Former, 1)]
    [InlineData("\0\0\0\0", Former, 1)]
    [InlineData("[2]", Former, 1)]
    [InlineData("null", Former, 1)]
    [InlineData(null, Former, 1)]
    [InlineData("{", "{", 0)]
    [InlineData(null, "{", 0)]
    [InlineData(null, null, 0)]
    public void A_start_finds_what_is_left_and_deletes_nothing(string? file, string? backup, int coins)
    {
        Put(file, backup);

        Assert.Equal(FileSaveResult.Success, _save.Restart());
        Assert.Equal(coins, Coins);
        Assert.All(new[] { file, backup }.OfType<string>(), text => Assert.Contains(text, Left()));
    }

    [Fact]
    public void A_locked_file_stays_where_it_is_until_it_can_be_read()
    {
        Put(Latest, Former);
        _save.Drive.OnRead = path => path == SaveFile.FilePath ? FailingDisk.InUse() : null;
        Assert.Equal(FileSaveResult.SharingViolation, _save.Restart());

        _save.Drive.Heal();
        Assert.Equal(FileSaveResult.Success, UserDataAccessorManager.OpenSaveFile());
        Assert.Equal(2, Coins);
    }

    [Fact]
    public void A_byte_order_mark_is_no_damage()
    {
        Put('\uFEFF' + Latest, Former);
        _save.Restart();
        Assert.Equal(2, Coins);
    }

    [Theory]
    [InlineData(Latest, Former, 2)]
    [InlineData(null, Former, 1)]
    public void A_start_that_can_neither_read_nor_move_the_files_stops_until_it_can(string? file, string backup, int coins)
    {
        // The player's own language lies in the file.
        DeviceInfo.Language = "en";
        TestTables.BuildIn("StringMasterData_en.bytes", """
            [{"key":"UI_ERROR_DISK_FULL_BODY","value":"No room"},{"key":"UI_ERROR_SAVE_FAIL","value":"Not saved: {0}"}]
            """);
        Put(file, backup);
        _save.Drive.Fail(FailingDisk.InUse);
        Assert.NotEqual(FileSaveResult.Success, _save.Restart());
        Assert.Throws<InvalidOperationException>(() => Coins);

        var told = new List<string>();
        var isStarted = false;
        SaveErrorDialog.Open(FileSaveResult.DiskFull, UserDataAccessorManager.OpenSaveFile, () => isStarted = true, (_, body, onOk) =>
        {
            told.Add(body);
            if (told.Count == 2)
            {
                _save.Drive.Heal();
            }

            onOk();
        });
        Assert.True(isStarted);
        Assert.Equal(["No room", $"Not saved: {(int)FileSaveResult.SharingViolation}"], told);
        Assert.Equal(coins, Coins);
    }

    [Fact]
    public void The_game_does_not_start_twice_on_one_file()
    {
        UserDataAccessorManager.OpenSaveFile();
        Assert.Throws<IOException>(() => _save.Drive.Claim(SaveFile.Folder + ".lock"));

        RunState.End();
        var other = _save.Drive.Claim(SaveFile.Folder + ".lock");
        TestTables.BuildIn("StringMasterData_ja.bytes", """[{"key":"UI_ERROR_OPEN_TWICE_BODY","value":"Open already"}]""");
        var isStarted = false;
        SaveErrorDialog.Open(UserDataAccessorManager.OpenSaveFile(), UserDataAccessorManager.OpenSaveFile, () => isStarted = true, (_, body, onOk) =>
        {
            Assert.Equal("Open already", body);
            other.Dispose();
            onOk();
        });
        Assert.True(isStarted);
    }

    [Fact]
    public void A_process_that_ends_at_any_step_of_a_write_loses_that_change_at_most()
    {
        var steps = 0;
        for (var last = 0; last <= steps; last++)
        {
            Put(Latest, Former);
            _save.Restart();
            var coins = new UserDataObject<int>("Coins", 0);

            steps = 0;
            _save.Drive.OnRead = _save.Drive.OnWrite = _save.Drive.OnMove = _ => ++steps > last ? FailingDisk.Broken() : null;
            coins.Update(3);
            _save.Drive.Heal();
            _save.Restart();
            Assert.Equal(last < 3 ? 2 : 3, Coins);
        }
    }

    [Fact]
    public void Restored_data_take_the_place_of_everything_also_of_what_still_waits()
    {
        Put(Latest, Former);
        _save.Restart();
        var coins = new UserDataObject<int>("Coins", 0);
        _save.Drive.Fail(FailingDisk.Full);
        coins.Update(99);
        Assert.Null(UserDataAccessorManager.GetUserDataJson());
        Assert.Equal(FileSaveResult.DiskFull, UserDataAccessorManager.SaveUserDataJson("""{"Coins":50}"""));
        _save.Drive.Heal();

        var heard = new List<int>();
        void Listen() => heard.Add(Coins);
        UserDataAccessorManager.DataReplaced += Listen;
        Assert.Equal(FileSaveResult.FailToSerialize, UserDataAccessorManager.SaveUserDataJson("""{"Coins":50"""));
        Assert.Equal(FileSaveResult.Success, UserDataAccessorManager.SaveUserDataJson("""{"Coins":50}"""));
        UserDataAccessorManager.DataReplaced -= Listen;

        Assert.Equal([50], heard);
        Assert.Equal(Latest, TestSave.BackupText);
        Assert.Equal(FileSaveResult.Success, UserDataFailedSaveRecorder.Apply());
        Assert.Equal("""{"Coins":50}""", UserDataAccessorManager.GetUserDataJson());
    }

    [Fact]
    public void A_backup_for_the_server_holds_the_changes_that_waited()
    {
        var coins = new UserDataObject<int>("Coins", 0);
        _save.Drive.Fail(FailingDisk.Full);
        coins.Update(99);
        _save.Drive.Heal();

        Assert.Equal("""{"Coins":99}""", UserDataAccessorManager.GetUserDataJson());
    }

    [Fact]
    public void A_deleted_player_leaves_nothing_behind()
    {
        Put(Latest, "{");
        _save.Restart();
        PlayerPreferences.Set(ProfileDataAccessor.USER_ID_IN_PLAYER_PREFERENCE, "123456789");
        _save.Drive.Fail(FailingDisk.Broken);
        new UserDataObject<int>("Coins", 0).Update(9);
        _save.Drive.Heal();

        Assert.Equal(FileSaveResult.Success, UserDataAccessorManager.DeleteUserData());
        Assert.False(Directory.Exists(SaveFile.Folder));
        Assert.Equal("", ProfileDataAccessor.GetUserIdInPlayerPreference());
        Assert.False(UserDataSaveResult.Failed);
        RunState.End();
        var left = Directory.GetFiles(PlatformUtility.GetWritablePath(), "*", SearchOption.AllDirectories);
        Assert.DoesNotContain(left, static file => File.ReadAllText(file).Contains("123456789"));
        _save.Restart();
        Assert.Equal(0, Coins);
    }

    [Fact]
    public void A_deletion_takes_the_save_last()
    {
        string[] traces =
        [
            EventLog.File.FilePath, CrashReporter.File.FilePath, Path.Combine(UserReport.RootFolder, "Save.json"), RoomCaptureCache.CreatePath("hall"),
        ];
        Assert.All(traces, static file => Assert.Equal(FileSaveResult.Success, FileUtility.WriteAllBytes(file, [1])));
        _save.Drive.OnDelete = folder =>
        {
            Assert.True(folder != SaveFile.Folder || !traces.Any(File.Exists));
            return null;
        };
        Assert.Equal(FileSaveResult.Success, UserDataAccessorManager.DeleteUserData());
    }

    [Fact]
    public void A_report_that_cannot_be_deleted_keeps_nothing_else_of_a_deleted_player()
    {
        Put(Latest, Former);
        _save.Restart();
        _save.Drive.OnDelete = static folder => folder == UserReport.RootFolder ? FailingDisk.InUse() : null;
        Assert.Equal(FileSaveResult.SharingViolation, UserDataAccessorManager.DeleteUserData());
        Assert.False(Directory.Exists(SaveFile.Folder));

        // A program that is closed now still saves when that was.
        new UserDataObject<int>("Closed", 0).Update(1);
        Assert.Equal("""{"Closed":1}""", TestSave.Text);
        _save.Drive.Heal();
        Assert.Equal(FileSaveResult.Success, UserDataAccessorManager.DeleteUserData());
    }

    private static IEnumerable<string> Left() => Directory.GetFiles(SaveFile.Folder).Select(File.ReadAllText);

    private static void Put(string? file, string? backup)
    {
        if (Directory.Exists(SaveFile.Folder))
        {
            Directory.Delete(SaveFile.Folder, recursive: true);
        }

        if (file is not null)
        {
            TestSave.Put(SaveFile.FilePath, file);
        }

        if (backup is not null)
        {
            TestSave.Put(SaveFile.BackupPath, backup);
        }
    }
}
