namespace Brindlecourt;

/// <summary>The photographs of the rooms, in memory and as files, so that the mansion need not load every room again.</summary>
public sealed class RoomCaptureCache
{
    private const string FilePrefix = "_room_";

    private readonly Dictionary<string, Texture?> _cache = [];

    public static string CreatePath(string roomKey) => Path.Combine(PlatformUtility.GetWritablePath(), FilePrefix + HashUtility.CalcMd5(roomKey));

    /// <summary>For when other progress has taken the place of the one that they show.</summary>
    public static void DeleteFiles() => FileUtility.DeleteFiles(FilePrefix + "*");

    /// <summary>Null when there is no file, or none that can be read.</summary>
    public Texture? GetOrLoadCache(string roomKey) =>
        _cache.TryGetValue(roomKey, out var texture) ? texture : _cache[roomKey] = Load(CreatePath(roomKey));

    public void DeleteCache(string roomKey) => _cache.Remove(roomKey);

    /// <summary>A photograph that cannot be written is shown all the same, and taken again on the next visit.</summary>
    public void Save(Texture photograph, string roomKey)
    {
        // First, or a program that ends too early would keep the old one for good.
        FileUtility.DeleteFile(CreatePath(roomKey));
        _cache[roomKey] = photograph;
        _ = Write(photograph, roomKey);
    }

    private static Texture? Load(string path)
    {
        try
        {
            return Disk.Current.Exists(path) ? PictureFile.Read(Disk.Current.Read(path)) : null;
        }
        catch (Exception exception) when (exception is InvalidDataException || FileUtility.IsDiskError(exception))
        {
            CloudServicesManager.AddLog($"The photograph {path} is unreadable: {exception.Message}");
            return null;
        }
    }

    private async Task Write(Texture photograph, string roomKey)
    {
        byte[] file = [];
        await Network.Current.Run(() => Task.FromResult(file = PictureFile.ToPng(photograph)));
        if (_cache.GetValueOrDefault(roomKey) == photograph)
        {
            FileUtility.WriteAllBytes(CreatePath(roomKey), file);
        }
    }
}
