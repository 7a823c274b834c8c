namespace Brindlecourt;

/// <summary>A change on its way into the save file.</summary>
public sealed class UserDataFailedSaveData(Action<SaveEntries> change) : IFailedSaveApplier
{
    public void Apply() => SaveFile.Change(change);
}
