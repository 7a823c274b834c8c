namespace Brindlecourt;

/// <summary>A read-only table of the game. Its rows keep the order of the file, and many questions go by that order.</summary>
public abstract class MasterData<T> : IMasterDataLoader where T : class, IMasterDataKey
{
    private Dictionary<string, T>? _infoDictionary;

    public IReadOnlyList<T> InfoList { get; private set; } = [];

    /// <summary>Of two rows with the same key the first answers.</summary>
    public T? GetInfo(string? primaryKey)
    {
        _infoDictionary ??= CreateDictionary();
        return primaryKey is null ? null : _infoDictionary.GetValueOrDefault(primaryKey);
    }

    public T? GetInfoByDictionary(string? primaryKey) => GetInfo(primaryKey);

    public bool LoadFromPath(string path) => Load(path, File.Exists, File.ReadAllBytes);

    public bool LoadFromResources(string path) => Load(path, Resources.Exists, Resources.ReadBytes);

    /// <summary>Most tables may be empty.</summary>
    protected virtual bool IsUsable(List<T> rows) => true;

    private bool Load(string path, Func<string, bool> exists, Func<string, byte[]> read)
    {
        try
        {
            if (!exists(path) || LocalDataSerializer.LoadEncryptedJson<List<T?>>(read(path))?.OfType<T>().ToList() is not { } rows || !IsUsable(rows))
            {
                return false;
            }

            InfoList = rows;
            _infoDictionary = null;
            return true;
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} cannot be read: {exception.Message}");
            return false;
        }
    }

    private Dictionary<string, T> CreateDictionary()
    {
        var rows = new Dictionary<string, T>();
        foreach (var info in InfoList)
        {
            if (info.Key is { } key)
            {
                rows.TryAdd(key, info);
            }
        }

        return rows;
    }
}
