using System.Text.Json.Nodes;

namespace Brindlecourt.Tests;

public sealed class UserReportFormTests : IDisposable
{
    private readonly TestMenu _menu = new();

    private static string Folder => Assert.Single(Directory.GetDirectories(UserReport.RootFolder));

    private static JsonNode Fields => JsonNode.Parse(File.ReadAllText(Path.Combine(Folder, UserReport.FieldsFileName)))!;

    private static IEnumerable<string> Files => Directory.GetFiles(Folder).Select(static path => Path.GetFileName(path)).Order();

    public void Dispose() => _menu.Dispose();

    [Fact]
    public void A_report_holds_the_message_the_players_words_and_the_progress_without_its_secrets()
    {
        TestMenu.Profile.UpdateUserId(123456789, "secret-word", "123456789");
        UserDataAccessorManager.BackupDataAccessor.UpdateMigrationCode("secret-code");
        TestMenu.Profile.UpdateUserName("Nell");
        Show("first", "second");
        Assert.Equal(("second", "123456789"), ((string?)Fields["Message"], (string?)Fields["User Id"]));

        _menu.Game.World.Tap(Part("UserInput"));
        Keys.Type("The kettle sang.");
        Send();
        Assert.Equal("The kettle sang.", (string?)Fields["Description"]);
        Assert.Equal(Folder, Part("Folder").Get<Label>()!.Text);
        Assert.Equal(["Report.json", "UserData.json", "UserData.json.bac"], Files);
        Assert.Contains("Nell", File.ReadAllText(Path.Combine(Folder, "UserData.json")));
        Assert.All(Directory.GetFiles(Folder), static file => Assert.DoesNotContain("secret-", File.ReadAllText(file)));
    }

    [Fact]
    public void Progress_that_could_not_be_read_at_first_goes_with_the_players_words()
    {
        File.WriteAllText(SaveFile.BackupPath, "");
        _menu.Game.Drive.OnRead = static _ => FailingDisk.Broken();
        Show("failure");
        Assert.Equal(["Report.json"], Files);

        _menu.Game.Drive.Heal();
        Send();
        Assert.Equal(["Report.json", "UserData.json"], Files);
    }

    [Fact]
    public void A_damaged_save_file_does_not_keep_its_backup_out_of_the_report()
    {
        TestMenu.Profile.UpdateUserName("Nell");
        File.WriteAllText(SaveFile.FilePath, "{\"UserPassword\":");
        Show("failure");
        Assert.Equal(["Report.json", "UserData.json.bac"], Files);
    }

    [Fact]
    public void The_player_is_told_when_the_report_could_not_be_written()
    {
        _menu.Game.Drive.OnWrite = static _ => FailingDisk.Full();
        Show("failure");
        Send();
        Assert.Equal(StringMasterData.Get("UI_USER_REPORT_FAILED"), Part("Outcome").Get<Label>()!.Text);
        Assert.Equal((false, true), (Part("DialogRoot").IsActive, Part("Restart").IsActive));
    }

    private SceneObject Part(string name) => _menu.Part(name, UserReportForm.Instance.Object);

    private void Show(params string[] messages)
    {
        Array.ForEach(messages, static message => UserReportForm.Instance.Show(message));
        _menu.Game.World.Run(0.5);
    }

    private void Send()
    {
        _menu.Game.World.Step();
        _menu.Game.World.Tap(Part("SendButton"));
    }
}
