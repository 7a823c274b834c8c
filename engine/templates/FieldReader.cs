/*
 * Sets the fields of a component or settings object from an XML element. Fill handles attributes
 * first, then child elements, and last looks for objects or components to put into fields that are
 * still null but may not be. ReadText and ReadElement turn a text or element into a value of the
 * field's type and call themselves for the items of lists, while ReadElement calls Fill again for
 * nested settings. Paths count from the owner, so the object tree must be complete before a
 * component is filled.
 */
using System.Collections;
using System.Reflection;
using System.Xml.Linq;

namespace Brindlecourt.Engine;

/// <summary>Fills the fields that a template may set from the attributes and elements named like them.</summary>
internal static class FieldReader
{
    /// <summary>
    /// Kept for all calls because the context caches what it has learned about nullable
    /// annotations.
    /// </summary>
    private static readonly NullabilityInfoContext Nullability = new();

    public static T ReadPlain<T>(XAttribute attribute) => (T)Guard(attribute, () => TemplateValue.Read(attribute.Value, typeof(T)));

    public static float[] ReadNumbers(XAttribute attribute) => Guard(attribute, () => TemplateValue.ReadNumbers(attribute.Value));

    /// <summary>Adds the place to what is wrong with a text.</summary>
    public static T Guard<T>(XObject where, Func<T> read)
    {
        // Only a FormatException, which TemplateValue throws for a bad text, gets a place here.
        // Other exceptions pass through unchanged.
        try
        {
            return read();
        }
        catch (FormatException exception)
        {
            throw new ContentException(where, exception.Message, exception);
        }
    }

    /// <param name="owner">The object from which references count; null for settings that belong to none.</param>
    public static void Fill(object target, XElement element, SceneObject? owner)
    {
        var type = target.GetType();
        foreach (var attribute in element.Attributes())
        {
            // TemplateReader sets this one on the component itself, so it must not be looked up as
            // a field.
            if (attribute.Name != "enabled")
            {
                var field = FindField(type, attribute, attribute.Name.LocalName);
                field.SetValue(target, ReadText(attribute, attribute.Value, field.FieldType, owner));
            }
        }

        foreach (var child in element.Elements())
        {
            var field = FindField(type, child, child.Name.LocalName);
            field.SetValue(target, ReadElement(child, field.FieldType, owner));
        }

        foreach (var field in TemplateFields.Of(type))
        {
            // Runs after attributes and elements, so what the template wrote wins, as does a
            // default set by the class. A field declared nullable may stay null.
            if (field.GetValue(target) is null && Nullability.Create(field).WriteState == NullabilityState.NotNull)
            {
                field.SetValue(target, FindByName(field, owner) ?? throw Unbound(element, type, field));
            }
        }
    }

    /// <summary>"_okButton" is okButton, and so is what stands behind a property named OkButton.</summary>
    private static string NameOf(FieldInfo field) => field.Name is ['<', var first, .. var rest]
        ? char.ToLowerInvariant(first) + rest[..rest.IndexOf('>')]
        : field.Name.TrimStart('_');

    /// <summary>
    /// Names are compared exactly, with case: okButton="..." reaches the field _okButton, but
    /// OkButton="..." ends in the error.
    /// </summary>
    private static FieldInfo FindField(Type type, XObject where, string name)
    {
        var fields = TemplateFields.Of(type);
        return Array.Find(fields, field => NameOf(field) == name)
            ?? throw new ContentException(where, $"{type.Name} has no '{name}'. {Nearest.Advise(name, fields.Select(NameOf))}");
    }

    /// <summary>
    /// Answers the item type of an array or list-like type, and null for a type that holds a single
    /// value.
    /// </summary>
    private static Type? ItemTypeOf(Type type)
    {
        if (type.IsArray)
        {
            return type.GetElementType();
        }

        // IReadOnlyList<string> passes because a List<string> fits into it. float? has one type
        // argument too, but no List<float> fits it.
        var isList = type.IsGenericType && type.GetGenericArguments() is [var item] && type.IsAssignableFrom(typeof(List<>).MakeGenericType(item));
        return isList ? type.GetGenericArguments()[0] : null;
    }

    private static object MakeList(Type type, Type itemType, IReadOnlyCollection<object> items)
    {
        if (type.IsArray)
        {
            // A field of type float[] does not accept an object[], so the items are copied, and
            // unboxed where needed, into an array of the exact item type.
            var array = Array.CreateInstance(itemType, items.Count);
            ((ICollection)items.ToArray()).CopyTo(array, 0);
            return array;
        }

        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(itemType))!;
        foreach (var item in items)
        {
            list.Add(item);
        }

        return list;
    }

    /// <summary>
    /// An interface counts because a component may implement it. ReadText and ReadElement ask
    /// ItemTypeOf first, so list interfaces don't get here from them.
    /// </summary>
    private static bool IsPartOfTree(Type type) =>
        type == typeof(SceneObject) || typeof(Behaviour).IsAssignableFrom(type) || type.IsInterface;

    /// <summary>
    /// Where several components fit, the first one is taken; where none fits, the answer is null
    /// and the caller decides whether that is an error.
    /// </summary>
    private static object? PartOf(SceneObject found, Type type) =>
        type == typeof(SceneObject) ? found : found.Components.FirstOrDefault(type.IsInstanceOfType);

    /// <summary>
    /// The order of the cases matters: a list is split before its items are judged, so each item
    /// may be a reference, a path or a plain value of its own.
    /// </summary>
    private static object ReadText(XObject where, string text, Type type, SceneObject? owner)
    {
        if (ItemTypeOf(type) is { } itemType)
        {
            // Empty items are dropped, so "a, ,b" gives two and an empty text gives an empty list.
            // An item cannot contain a comma.
            var items = text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
                .SelectMany(item => ReadItems(where, item, itemType, owner));
            return MakeList(type, itemType, [.. items]);
        }

        if (Templates.IsReference(text, out var path))
        {
            // This is the shared original, not a copy. The field gets it whole if the type fits,
            // or else a fitting component at its top.
            var original = TemplateReader.Load(where, path);
            return type.IsInstanceOfType(original) ? original
                : (original as SceneObject)?.Components.FirstOrDefault(type.IsInstanceOfType)
                ?? throw new ContentException(where, $"The template '{path}' has no {type.Name} at its top.");
        }

        // Without an owner there is no object to count a path from, so the text goes on to
        // TemplateValue.
        if (IsPartOfTree(type) && owner is not null)
        {
            var found = ObjectPath.Find(owner, where, text);
            return PartOf(found, type) ?? throw new ContentException(
                where, $"{found.Path} has no {type.Name}, only {string.Join(", ", found.Components.Select(component => component.GetType().Name))}.");
        }

        return Guard(where, () => TemplateValue.Read(text, type));
    }

    /// <summary>One item, or all children of an object for a path like "Rows/*".</summary>
    private static IEnumerable<object> ReadItems(XObject where, string text, Type type, SceneObject? owner)
    {
        if (owner is null || !IsPartOfTree(type) || !text.EndsWith('*'))
        {
            return [ReadText(where, text, type, owner)];
        }

        // Children without a fitting component give null, and OfType leaves them out without an
        // error.
        return ObjectPath.Find(owner, where, text[..^1]).Children.Select(child => PartOf(child, type)).OfType<object>();
    }

    private static object ReadElement(XElement element, Type type, SceneObject? owner)
    {
        if (ItemTypeOf(type) is { } itemType)
        {
            // Each child element is one item. Its name matters only where it selects a derived
            // class.
            return MakeList(type, itemType, [.. element.Elements().Select(item => ReadElement(item, itemType, owner))]);
        }

        // An element may name a class that derives from the expected one.
        var itsType = !type.IsSealed && TemplateTypes.Find(element.Name.LocalName) is { } named && type.IsAssignableFrom(named)
            ? named
            : type;
        // A type without fields to set, such as a number, and a reference into the tree are both
        // written as the text of the element.
        if (TemplateFields.Of(itsType).Length == 0 || IsPartOfTree(itsType))
        {
            return ReadText(element, element.Value.Trim(), type, owner);
        }

        // Needs a constructor without parameters. The owner is handed on, so paths inside nested
        // settings count from the same object.
        var settings = Activator.CreateInstance(itsType)!;
        Fill(settings, element, owner);
        return settings;
    }

    /// <summary>
    /// An object below that is named like the field ("_okButton" and "OkButton"), or else a component of its type on the same
    /// object.
    /// </summary>
    private static object? FindByName(FieldInfo field, SceneObject? owner)
    {
        if (owner is null || !IsPartOfTree(field.FieldType))
        {
            return null;
        }

        var name = NameOf(field);
        // Objects of the right name that lack the wanted component don't count. Two matches are
        // enough to know that the name is ambiguous, so the search stops there.
        var found = ObjectPath.AllBelow(owner)
            .Where(below => string.Equals(below.Name, name, StringComparison.OrdinalIgnoreCase))
            .Select(below => PartOf(below, field.FieldType))
            .OfType<object>()
            .Take(2)
            .ToList();
        // Two matches give null, so Fill reports the field instead of guessing. A SceneObject
        // field gets no fallback, because that would be the owner itself.
        return found.Count == 1 ? found[0]
            : found.Count == 0 && field.FieldType != typeof(SceneObject) ? PartOf(owner, field.FieldType)
            : null;
    }

    private static ContentException Unbound(XElement element, Type type, FieldInfo field)
    {
        var name = NameOf(field);
        var advice = IsPartOfTree(field.FieldType)
            ? $"Write {name}=\"PATH\", or name one object below '{char.ToUpperInvariant(name[0])}{name[1..]}'"
            : $"Write {name}=\"...\"";
        return new ContentException(element, $"{type.Name} needs {name} ({field.FieldType.Name}). {advice}.");
    }
}
