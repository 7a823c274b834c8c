using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Brindlecourt;

/// <summary>Where analytics and attribution events go: one JSON line each, beside the crash log. Nothing leaves the machine.</summary>
public static class EventLog
{
    private static readonly JsonSerializerOptions Writing = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static LogFile File { get; } = new("Events.jsonl");

    /// <param name="kind">What the name is the name of: "event" or "attribution".</param>
    /// <param name="parameters">Of two with the same name the later one holds.</param>
    public static void Write(
        string kind, string name, string userId, IEnumerable<EventParameter> parameters, IReadOnlyDictionary<string, string>? properties = null)
    {
        var values = new OrderedDictionary<string, object>();
        foreach (var parameter in parameters)
        {
            values[parameter.Name] = parameter.Value;
        }

        var line = new OrderedDictionary<string, object>
        {
            ["time"] = Time.Clock.GetUtcNow().ToString("yyyy-MM-ddTHH:mm:ssZ", CultureInfo.InvariantCulture),
            [kind] = name,
            ["user_id"] = userId,
            ["parameters"] = values,
        };
        if (properties is not null)
        {
            line["properties"] = properties;
        }

        File.Append(JsonSerializer.Serialize(line, Writing));
    }
}
