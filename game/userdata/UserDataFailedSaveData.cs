namespace Brindlecourt;

/// <summary>A value on its way into the save file.</summary>
public sealed class UserDataFailedSaveData<T>(string key, T value) : IFailedSaveApplier
{
    private readonly string _key = key;
    private readonly T _value = value;

    public void Apply() => SaveFile.Change(entries => entries.Set(_key, _value));
}
