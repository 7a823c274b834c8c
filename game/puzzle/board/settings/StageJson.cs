using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Brindlecourt;

/// <summary>
/// Reads and writes the records of stages by their fields: a member of the document is named exactly like its field, and
/// enumerations are numbers.
/// </summary>
public static class StageJson
{
    private static readonly JsonSerializerOptions Options = new()
    {
        // Only for cells, whose column and row are written as "x" and "y".
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { UseFields } },
    };

    /// <exception cref="JsonException">The text is no such record.</exception>
    public static T Read<T>(string json) => JsonSerializer.Deserialize<T>(json, Options) ?? throw new JsonException("The document is null.");

    public static string Write<T>(T record) => JsonSerializer.Serialize(record, Options);

    private static void UseFields(JsonTypeInfo typeInfo)
    {
        if (typeInfo.Kind != JsonTypeInfoKind.Object || typeInfo.Type.IsValueType)
        {
            return;
        }

        typeInfo.Properties.Clear();
        foreach (var field in typeInfo.Type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Where(field => !field.IsDefined(typeof(JsonIgnoreAttribute)) && !field.IsDefined(typeof(CompilerGeneratedAttribute)))
            .OrderBy(field => field.MetadataToken))
        {
            var member = typeInfo.CreateJsonPropertyInfo(field.FieldType, field.Name);
            member.Get = field.GetValue;
            member.Set = (record, value) => SetField(field, record, value);
            typeInfo.Properties.Add(member);
        }
    }

    /// <summary>No record has a use for a missing list or a hole in one: a null reads as if it were not there.</summary>
    private static void SetField(FieldInfo field, object record, object? value)
    {
        if (value is null)
        {
            return;
        }

        if (value is IList list && field.FieldType.GenericTypeArguments is [{ IsValueType: false }])
        {
            for (var i = list.Count - 1; i >= 0; i--)
            {
                if (list[i] is null)
                {
                    list.RemoveAt(i);
                }
            }
        }

        field.SetValue(record, value);
    }
}
