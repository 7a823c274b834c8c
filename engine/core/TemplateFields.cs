using System.Reflection;

namespace Brindlecourt.Engine;

/// <summary>The fields of a type that templates fill and copies inherit, those of its base classes first.</summary>
internal static class TemplateFields
{
    private static readonly Dictionary<Type, FieldInfo[]> Known = [];

    public static FieldInfo[] Of(Type type)
    {
        if (!Known.TryGetValue(type, out var fields))
        {
            const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
            var inherited = type.BaseType is { } parent ? Of(parent) : [];
            fields = [.. inherited, .. type.GetFields(Own).Where(field => field.IsDefined(typeof(FromTemplateAttribute)))];
            Known[type] = fields;
        }

        return fields;
    }
}
