using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Unicode;

namespace Brindlecourt;

/// <summary>Saved values by key. Written out they are one JSON object, which any machine can read.</summary>
public sealed class SaveEntries
{
    private static readonly JsonSerializerOptions Writing = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    private static readonly JsonDocumentOptions Reading = new() { AllowDuplicateProperties = false };

    private readonly JsonObject _values;

    public SaveEntries()
        : this([])
    {
    }

    private SaveEntries(JsonObject values) => _values = values;

    /// <exception cref="InvalidDataException">The text is damaged or something else.</exception>
    public static SaveEntries Parse(ReadOnlySpan<byte> text)
    {
        // Some editors put a byte order mark in front.
        text = text.StartsWith("\uFEFF"u8) ? text["\uFEFF"u8.Length..] : text;
        try
        {
            if (Utf8.IsValid(text) && JsonNode.Parse(text, documentOptions: Reading) is JsonObject values)
            {
                DecodeEscapes(text);
                return new SaveEntries(values);
            }
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException)
        {
            throw new InvalidDataException($"Saved data are damaged: {exception.Message}", exception);
        }

        throw new InvalidDataException("Saved data are no JSON object.");
    }

    public bool Contains(string key) => _values.ContainsKey(key);

    /// <exception cref="InvalidDataException">The key holds something of another type.</exception>
    public T Get<T>(string key, T defaultValue)
    {
        if (!_values.TryGetPropertyValue(key, out var node))
        {
            return defaultValue;
        }

        return node is JsonValue saved && saved.TryGetValue<T>(out var value)
            ? value
            : throw new InvalidDataException($"{node?.ToJsonString() ?? "null"} is no {typeof(T).Name}.");
    }

    public void Set<T>(string key, T value) => _values[key] = JsonValue.Create(value);

    public void Remove(string key) => _values.Remove(key);

    public SaveEntries Copy() => new(_values.DeepClone().AsObject());

    public byte[] ToBytes() => JsonSerializer.SerializeToUtf8Bytes(_values, Writing);

    /// <summary>Half a surrogate pair passes as JSON, and would throw only when its text is used.</summary>
    private static void DecodeEscapes(ReadOnlySpan<byte> text)
    {
        for (var reader = new Utf8JsonReader(text); reader.Read();)
        {
            _ = reader.ValueIsEscaped ? reader.GetString() : null;
        }
    }
}
