namespace Brindlecourt;

/// <summary>Copies the progress to the game server in the background, one copy at a time. Nobody waits for it.</summary>
public sealed class AutoBackupManager : PersistentSingletonBehaviour<AutoBackupManager>
{
    public void StartBackup()
    {
        // TODO: send the backup, once requests can be sent.
    }
}
