namespace Brindlecourt;

/// <summary>Tells the player that their data cannot be written or read, and tries again each time they have read it.</summary>
public static class SaveErrorDialog
{
    /// <param name="openDialogOk">Opens a dialog with a title, a text and what its OK does.</param>
    public static void Open(
        FileSaveResult result, Func<FileSaveResult> tryAgain, Action onSucceeded, Action<string, string, Action> openDialogOk)
    {
        var body = result == FileSaveResult.DiskFull
            ? StringMasterData.Get("UI_ERROR_DISK_FULL_BODY")
            : StringMasterData.Format("UI_ERROR_SAVE_FAIL", (int)result);
        openDialogOk(StringMasterData.Get("UI_ERROR_SAVE_FAIL_TITLE"), body, () =>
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
