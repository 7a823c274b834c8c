namespace Brindlecourt;

/// <summary>Tells the player that their data cannot be written or read, and tries again each time they have read it.</summary>
public static class SaveErrorDialog
{
    /// <param name="openDialogOk">Opens a dialog with a title, a text and what its OK does.</param>
    public static void Open(
        FileSaveResult result, Func<FileSaveResult> tryAgain, Action onSucceeded, Action<string, string, Action> openDialogOk)
    {
        var isOpenElsewhere = result == FileSaveResult.SharingViolation && !SaveFile.IsClaimed;
        var title = StringMasterData.Get(isOpenElsewhere ? "UI_ERROR_OPEN_TWICE_TITLE" : "UI_ERROR_SAVE_FAIL_TITLE");
        var body = isOpenElsewhere ? StringMasterData.Get("UI_ERROR_OPEN_TWICE_BODY")
            : result == FileSaveResult.DiskFull ? StringMasterData.Get("UI_ERROR_DISK_FULL_BODY")
            : StringMasterData.Format("UI_ERROR_SAVE_FAIL", (int)result);
        openDialogOk(title, body, () =>
        {
            if (tryAgain() is var next and not FileSaveResult.Success)
            {
                Open(next, tryAgain, onSucceeded, openDialogOk);
            }
            else
            {
                onSucceeded();
            }
        });
    }
}
