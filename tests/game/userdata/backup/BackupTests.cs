using System.IO.Compression;
using System.Text;

namespace Brindlecourt.Tests;

public sealed class BackupTests : IDisposable
{
    private readonly TestMenu _menu = new("ja");

    private static BackupDataAccessor Backup => UserDataAccessorManager.BackupDataAccessor;

    private static CurrencyDataAccessor Currency => UserDataAccessorManager.CurrencyDataAccessor;

    public void Dispose() => _menu.Dispose();

    [Fact]
    public void The_automatic_backup_needs_a_login_in_this_run_and_sends_one_copy_at_a_time()
    {
        _menu.Game.LogIn();
        _menu.Restart();
        StartBackup();
        Assert.Equal(0, Backup.LastAutoBackupTimeStamp);

        _menu.Game.LogIn();
        _menu.Server.Stall("backup");
        StartBackup();
        StartBackup();
        Assert.Single(_menu.Server.Requests, "backup");
    }

    [Fact]
    public void A_failed_backup_counts_as_done_and_does_not_block_the_next()
    {
        _menu.Game.LogIn();
        _menu.Server.Disconnect("backup");
        StartBackup();
        Assert.InRange(Backup.CalcElapsedSecFromLastAutoBackup(ServerTime.UnixTimeNow), 0, 2);
        StartBackup();
        Assert.Equal(2, _menu.Server.Requests.Count(static path => path == "backup"));
    }

    [Fact]
    public void Progress_moves_to_another_machine_with_its_language_and_switches()
    {
        TestMenu.Profile.UpdateUserName("旅のひと");
        Currency.AddChargesCoin(40, 2);
        UserDataAccessorManager.PuzzleDataAccessor.IncreaseCurrentStageNo(6);
        UserDataAccessorManager.SettingDataAccessor.ChangePowerSavingModeState(true);
        var coins = Currency.GetValue(CurrencyType.ChargesCoin);
        var (id, code) = MakeCode();
        Assert.Equal((code, 0), (Backup.MigrationCode, Backup.LastAutoBackupTimeStamp));

        GoToNewMachine();
        Assert.Equal(60, Screen.FrameRate);
        Restore($"No. {id}", $" {code.ToLowerInvariant()}\n");
        Assert.StartsWith("お荷物", _menu.TextOf("Body"));
        Assert.Equal(30, Screen.FrameRate);
        Assert.Equal("migration/delete", _menu.Server.Requests[^1]);
        _menu.Press("OkButton");
        _menu.Game.World.RunUntil(() => TestMenu.IsAtTitle);

        _menu.Restart();
        _menu.Game.LogIn();
        Assert.Equal(
            (id, "旅のひと", coins, 7),
            ($"{TestMenu.Profile.UserId}", TestMenu.Profile.UserName, Currency.GetValue(CurrencyType.ChargesCoin),
                UserDataAccessorManager.PuzzleDataAccessor.CurrentStageNo));
    }

    [Fact]
    public void The_mansion_keeps_no_photograph_of_rooms_that_other_progress_has_replaced()
    {
        var (id, code) = MakeCode();
        GoToNewMachine();
        File.WriteAllText(RoomCaptureCache.CreatePath("hall"), "the hall of whoever played here before");
        Restore(id, code);
        Assert.False(File.Exists(RoomCaptureCache.CreatePath("hall")));
    }

    [Theory]
    [InlineData("backup")]
    [InlineData("migration")]
    public void A_dead_server_leaves_the_old_code_in_place(string call)
    {
        Backup.UpdateMigrationCode("OLD");
        _menu.Server.Disconnect(call);
        OpenCodeWindow();
        _menu.AssertDialog("API_ERROR_NETWORK");
        _menu.Press("OkButton");
        Assert.Equal(("OLD", "OLD"), (_menu.TextOf("MigrationCode"), Backup.MigrationCode));
    }

    [Fact]
    public void A_wrong_code_changes_nothing_and_closes_the_window()
    {
        var (id, _) = MakeCode();
        GoToNewMachine();
        Restore(id, "WRONG");
        _menu.AssertDialog("API_ERROR_3");
        _menu.Press("OkButton");
        Assert.Null(_menu.Top);
        Assert.False(TestMenu.Profile.IsRegisteredUser);
    }

    [Theory]
    [InlineData("", "CODE", null)]
    [InlineData("123456789", "", null)]
    [InlineData("12345678901", "CODE", null)]
    [InlineData("123456789", "CODE", "UI_DIALOG_RESTORE_ERROR_SELF_USER_ID")]
    public void What_cannot_be_another_player_is_not_sent(string id, string code, string? dialog)
    {
        TestMenu.Profile.UpdateUserId(123456789, "password", "");
        Restore(id, code);
        Assert.Empty(_menu.Server.Requests);
        Assert.Equal(dialog is null ? null : StringMasterData.Get(dialog), _menu.Top is DialogBox ? _menu.TextOf("Body") : null);
    }

    [Theory]
    [InlineData("""{"UserId":5,"UserPassword":"p"}""", 2)]
    [InlineData("{}", 1)]
    [InlineData("""{"UserId":5,"UserPassword":""}""", 1)]
    [InlineData("""{"UserId":"five","UserPassword":"p"}""", 1)]
    [InlineData("""{"UserId":5,"UserPass""", 1)]
    [InlineData("no Base64", 1, false)]
    [InlineData("bm8gZ3ppcA==", 1, false)]
    [InlineData("""{"UserId":5,"UserPassword":"p"}""", 1, true, true)]
    public void A_backup_that_is_damaged_or_cannot_be_written_leaves_progress_and_code_alone(
        string text, int version, bool isPacked = true, bool isDiskFull = false)
    {
        var (id, code) = MakeCode();
        GoToNewMachine();
        _menu.Server.Rewrite("restore", _ => $$"""{"user_id":5,"data":"{{(isPacked ? Pack(text) : text)}}","version":{{version}}}""");
        _ = Backup;
        var before = TestSave.Text;
        _menu.Game.Drive.OnWrite = _ => isDiskFull ? FailingDisk.Full() : null;
        Restore(id, code);
        _menu.AssertDialog("UI_DIALOG_FAILED_RESTORE");

        _menu.Press("OkButton", "RestoreButton");
        Assert.Equal(["migration", "restore"], _menu.Server.Requests[^2..]);
        Assert.Equal(before, TestSave.Text);
        Assert.False(TestMenu.Profile.IsRegisteredUser);
    }

    private static string Pack(string text)
    {
        using var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionMode.Compress))
        {
            gzip.Write(Encoding.UTF8.GetBytes(text));
        }

        return Convert.ToBase64String(packed.ToArray());
    }

    private void StartBackup()
    {
        AutoBackupManager.Instance.StartBackup();
        _menu.Game.World.Run(0.5);
    }

    private void OpenCodeWindow()
    {
        _menu.Game.LogIn();
        var window = _menu.Open<DeviceMigrationCodeWindow>("DeviceMigrationCodeWindow");
        window.Show();
        window.RefreshMigrationCode();
        _menu.Game.World.Run(1);
    }

    private (string Id, string Code) MakeCode()
    {
        OpenCodeWindow();
        return (_menu.TextOf("UserId"), _menu.TextOf("MigrationCode"));
    }

    private void GoToNewMachine()
    {
        PlatformUtility.SetWritablePath(Path.Combine(PlatformUtility.GetWritablePath(), "Other"));
        _menu.Restart();
        TestMenu.Profile.UpdateLanguage("en");
        MasterDataAccessor.ClearCache();
    }

    private void Restore(string id, string code)
    {
        _menu.Open<DeviceMigrationInputWindow>("DeviceMigrationCodeInputWindow").Show();
        _menu.Write("UserIdInput", id);
        Keys.Press(Key.Tab);
        _menu.Game.World.Step();
        Keys.Type(code);
        _menu.Game.World.Step();
        _menu.Press("RestoreButton");
    }
}
