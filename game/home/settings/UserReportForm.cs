using System.Collections;

namespace Brindlecourt;

/// <summary>Writes a report on a failure at once, lets the player add what they saw, and then asks for a restart.</summary>
public sealed class UserReportForm : Behaviour
{
    private const string DescriptionField = "Description";

    [FromTemplate] private Button _sendButton = null!;
    [FromTemplate] private TextField? _userInput;
    [FromTemplate] private SceneObject _dialogRoot = null!;
    [FromTemplate] private SceneObject _restart = null!;
    [FromTemplate] private Label _outcome = null!;
    [FromTemplate] private Label _folder = null!;

    private UserReport? _currentUserReport;
    private bool _sendingAutoReport;
    private bool _attachDbFailed;
    private string _message = "";

    public static UserReportForm Instance => World.Find<UserReportForm>() ?? Templates.Make<UserReportForm>("Prefab/Common/UserReportForm");

    protected override void OnCreate()
    {
        _sendButton.AddSafeClickEvent(SendCustomReport);
        _restart.SetActive(false);
    }

    public void Show(string messageToSend)
    {
        _message = messageToSend;
        _dialogRoot.SetActive(true);
        _restart.SetActive(false);
        if (!_sendingAutoReport)
        {
            StartRoutine(SendAutoReport(Environment.StackTrace));
        }
    }

    private IEnumerator SendAutoReport(string stackTrace)
    {
        // Failures come in bursts: those of one frame make one report.
        _sendingAutoReport = true;
        yield return null;
        _sendingAutoReport = false;

        var report = new UserReport();
        HandleCreatedReport(report, stackTrace);
        report.Fields[DescriptionField] = "自動で送信されたレポートです";
        TryToAttachDbFile(report);
        report.Write();
    }

    private void HandleCreatedReport(UserReport report, string stackTrace)
    {
        _currentUserReport = report;
        report.Fields["User Id"] = $"{UserDataAccessorManager.ProfileDataAccessor.UserId}";
        report.Fields["StackTrace"] = stackTrace;
        report.Fields["Message"] = _message;
        report.Fields["AppVersion"] = DeviceInfo.ApplicationVersion;
        report.Fields["Environment"] = "Release";
    }

    private void SendCustomReport()
    {
        if (_currentUserReport is not { } report)
        {
            return;
        }

        _currentUserReport = null;
        if (_userInput is not null)
        {
            report.Fields[DescriptionField] = _userInput.Text;
        }

        if (_attachDbFailed)
        {
            TryToAttachDbFile(report);
        }

        Hide(report.Write() ? report.Folder : null);
    }

    private void TryToAttachDbFile(UserReport report)
    {
        // Each by itself: where the save file is damaged, its backup is what helps.
        foreach (var path in new[] { SaveFile.FilePath, SaveFile.BackupPath })
        {
            try
            {
                Attach(report, path);
            }
            catch (Exception exception) when (exception is InvalidDataException || FileUtility.IsDiskError(exception))
            {
                _attachDbFailed = true;
            }
        }
    }

    /// <summary>A report is handed on, so it goes without the password, and without the code that would fetch it.</summary>
    private static void Attach(UserReport report, string path)
    {
        if (Disk.Current.Exists(path) && Disk.Current.Read(path) is { Length: > 0 } bytes)
        {
            var entries = SaveEntries.Parse(bytes);
            entries.Remove(UserDataKey.USER_PASSWORD);
            entries.Remove(UserDataKey.MIGRATION_CODE);
            report.Attachments[Path.GetFileName(path)] = entries.ToBytes();
        }
    }

    /// <param name="folder">Where the report lies; null when it could not be written.</param>
    private void Hide(string? folder)
    {
        _outcome.Text = StringMasterData.Get(folder is null ? "UI_USER_REPORT_FAILED" : "UI_USER_REPORT_WRITTEN");
        _folder.Text = folder ?? UserReport.RootFolder;
        _dialogRoot.SetActive(false);
        _restart.SetActive(true);
    }
}
