namespace Brindlecourt;

/// <summary>A key on its way out of the save file.</summary>
public sealed class UserDataFailedDeletion(string key) : IFailedSaveApplier
{
    public void Apply() => SaveFile.Change(entries => entries.Remove(key));
}
