using System.Text.Json;

namespace Brindlecourt.Server;

/// <summary>A folder that the packer wrote for the server.</summary>
internal sealed class ServedContent(string folder)
{
    private EventCalendar? _events;
    private Rivals? _rivals;

    public string Folder => folder;

    public EventCalendar Events => _events ??= Read<EventCalendar>(ServedFiles.EventsFile, JsonSerializerOptions.Default);

    public Rivals Rivals => _rivals ??= Read<Rivals>("rivals.json", OperatorFile.Json);

    /// <summary>Afresh each time: a new build takes away the files that the old versions named.</summary>
    public ApiSchema.FetchUpdate.Response ReadVersions() =>
        Read<ApiSchema.FetchUpdate.Response>(ServedFiles.VersionsFile, JsonSerializerOptions.Default);

    private T Read<T>(string file, JsonSerializerOptions options) =>
        JsonSerializer.Deserialize<T>(File.ReadAllText(Path.Combine(folder, file)), options)!;
}
