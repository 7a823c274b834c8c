using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Brindlecourt;

/// <summary>
/// The one form in which the game reads and writes JSON: master tables, saved documents, the server's questions and answers.
/// Every key is written, in declared order. When reading, the last of two equal keys counts, a missing key leaves the
/// member's first value, and a key that the type does not know is passed over.
/// </summary>
public static class JsonResolver
{
    public static JsonSerializerOptions Options { get; } = new()
    {
        TypeInfoResolver = new DefaultJsonTypeInfoResolver(),

        // What is worked out from other members has no place in a file.
        IgnoreReadOnlyProperties = true,

        // No web page shows these texts, so Japanese need not be spelt in codes.
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };
}
