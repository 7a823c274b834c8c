namespace Brindlecourt;

/// <summary>Whether changes wait because the save file could not be written, and why.</summary>
public static class UserDataSaveResult
{
    public static bool Failed => Result != FileSaveResult.Success;

    public static FileSaveResult Result { get => ThisRun.Result; private set => ThisRun.Result = value; }

    private static RunValues ThisRun => RunState.Of<RunValues>();

    public static void Update(FileSaveResult result) => Result = result;

    private sealed class RunValues
    {
        public FileSaveResult Result { get; set; }
    }
}
