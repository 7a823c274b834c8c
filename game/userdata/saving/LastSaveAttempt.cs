namespace Brindlecourt;

/// <summary>Writes the changes that still wait when the program is closed: the disk may have healed since it failed.</summary>
public sealed class LastSaveAttempt : Behaviour
{
    protected override void OnQuit() => UserDataFailedSaveRecorder.Apply();
}
