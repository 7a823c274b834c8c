namespace Brindlecourt;

/// <summary>Fetches the documents of stages.</summary>
public static class PuzzleStageSettingLoader
{
    /// <summary>Empty when the stage is not to be had, whatever the reason.</summary>
    public static string LoadInServer(string stageName)
    {
        try
        {
            return PuzzleStageSettingCache.LoadStage(stageName);
        }
        catch (InvalidDataException exception)
        {
            CloudServicesManager.AddLog($"LoadError: {exception.Message}");
            CloudServicesManager.SendLog("LoadPuzzleStage Fail");
            return "";
        }
    }
}
