namespace Brindlecourt;

/// <summary>Whether changes wait because the save file could not be written, and why.</summary>
public static class UserDataSaveResult
{
    public static bool Failed => Result != FileSaveResult.Success;

    public static FileSaveResult Result { get; private set; }

    public static void Update(FileSaveResult result) => Result = result;
}
