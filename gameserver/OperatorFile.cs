using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brindlecourt.Server;

/// <summary>
/// The operator.json of the data folder, laid over the packed one. It is read for each request, so a change holds at once;
/// a faulty file is reported, and the last good one stays in force.
/// </summary>
internal sealed class OperatorFile(ServerSettings settings)
{
    private const string FileName = "operator.json";

    private readonly string _path = Path.Combine(settings.DataFolder, FileName);
    private readonly Lock _turn = new();
    private (OperatorOrders Orders, ServedContent Content)? _inForce;
    private string? _text;
    private string? _reported;

    /// <summary>For files that people write: comments are welcome, a misspelt key is not.</summary>
    public static JsonSerializerOptions Json { get; } = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
    };

    public (OperatorOrders Orders, ServedContent Content) Read()
    {
        lock (_turn)
        {
            try
            {
                var text = File.Exists(_path) ? File.ReadAllText(_path) : "{}";
                if (text != _text)
                {
                    _inForce = Load(text);
                    _text = text;
                }

                _reported = null;
            }
            catch (JsonException exception)
            {
                Report($"{_path}{(exception.LineNumber is { } line ? $", line {line + 1}" : "")}: {exception.Message}");
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ArgumentException)
            {
                Report($"{_path}: {exception.Message}");
            }

            return _inForce ??= Load("{}");
        }
    }

    private static OperatorOrders Parse(string text)
    {
        var orders = JsonSerializer.Deserialize<OperatorOrders>(text, Json) ?? new OperatorOrders();
        orders.Check();
        return orders;
    }

    private (OperatorOrders, ServedContent) Load(string text)
    {
        var orders = Parse(text).Over(Parse(File.ReadAllText(Path.Combine(settings.ContentFolder, FileName))));
        var folder = orders.Content is { } newer ? Path.GetFullPath(newer, settings.DataFolder) : settings.ContentFolder;
        var content = new ServedContent(folder);

        // A folder that cannot be served is a fault of the file.
        content.ReadVersions();
        return (orders, content);
    }

    private void Report(string fault)
    {
        if (fault != _reported)
        {
            settings.Report(_reported = fault);
        }
    }
}
