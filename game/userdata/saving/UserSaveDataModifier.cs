using System.Globalization;

namespace Brindlecourt;

/// <summary>Writes what support has put right straight into the save file.</summary>
public static class UserSaveDataModifier
{
    public const int Success = 0;
    public const int UnknownValue = 1;
    public const int WriteFailed = 2;

    /// <summary>
    /// All of it or nothing. The copy in memory and the accessors follow when the server has heard of it:
    /// <see cref="UserDataAccessorManager.ReloadAccessors"/>.
    /// </summary>
    public static int UpdateData(IEnumerable<ApiSchema.Definition.ModifierData> modifierData)
    {
        var changes = new List<Action<SaveEntries>>();
        foreach (var entry in modifierData)
        {
            if (Convert(entry.data_key, entry.value) is not { } change)
            {
                return UnknownValue;
            }

            changes.Add(change);
        }

        // What waits to be written is older than the corrections.
        var isWritten = UserDataFailedSaveRecorder.Apply() == FileSaveResult.Success
            && SaveFile.Try(() => SaveFile.Change(entries => changes.ForEach(change => change(entries)))) is null;
        return isWritten ? Success : WriteFailed;
    }

    private static Action<SaveEntries>? Convert(string? key, string? value)
    {
        if (key is null || value is null || UserDataKeyTypeHolder.Instance.GetSaveValueType(key) is not { } type)
        {
            return null;
        }

        if (type == typeof(string))
        {
            return entries => entries.Set(key, value);
        }

        if (type == typeof(bool) && bool.TryParse(value, out var flag))
        {
            return entries => entries.Set(key, flag);
        }

        if (type == typeof(int) && int.TryParse(value, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number))
        {
            return entries => entries.Set(key, number);
        }

        var isReal = float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var real) && float.IsFinite(real);
        return type == typeof(float) && isReal ? entries => entries.Set(key, real) : null;
    }
}
