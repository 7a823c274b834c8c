using System.Collections;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Brindlecourt;

/// <summary>
/// Reads and writes stages. They come from files that were downloaded, and no stage has a use for a missing list or for a hole
/// in one: a null reads as if it were not there.
/// </summary>
public static class StageJson
{
    private static readonly JsonSerializerOptions _options = new(JsonResolver.Options)
    {
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { PassOverNulls } },
    };

    /// <exception cref="JsonException">The text is no such record.</exception>
    public static T Read<T>(string json) =>
        JsonSerializer.Deserialize<T>(json, _options) ?? throw new JsonException("The document is null.");

    public static string Write<T>(T record) => JsonSerializer.Serialize(record, _options);

    private static void PassOverNulls(JsonTypeInfo typeInfo)
    {
        foreach (var member in typeInfo.Properties.Where(member => !member.PropertyType.IsValueType && member.Set != null))
        {
            var set = member.Set!;
            member.Set = (record, value) =>
            {
                if (value != null)
                {
                    RemoveNulls(value as IList);
                    set(record, value);
                }
            };
        }
    }

    private static void RemoveNulls(IList? list)
    {
        for (var i = (list?.Count ?? 0) - 1; i >= 0; i--)
        {
            if (list![i] == null)
            {
                list.RemoveAt(i);
            }
        }
    }
}
