/*
 * Parses the XML of a template and builds what its root element names: an object tree, animation
 * states or a settings object. A tree takes two passes. ReadObject and ReadContent call each other
 * to make objects and components, noting each component with its element in _components; then
 * ReadTree fills the fields from those notes. An Include gets its original through Templates,
 * which may start another Read with a reader of its own.
 */
using System.Xml;
using System.Xml.Linq;

namespace Brindlecourt.Engine;

/// <summary>Turns a template file into the original that copies are made from.</summary>
internal sealed class TemplateReader
{
    /// <summary>
    /// In the order of the document. A component that is set again by a Change stands here twice,
    /// and the later element wins for fields that both name.
    /// </summary>
    private readonly List<(Behaviour Component, XElement Element)> _components = [];

    /// <returns>An object, a set of animation states, or settings.</returns>
    public static object Read(string file)
    {
        var root = Parse(file);
        switch (root.Name.LocalName)
        {
            case "Object" or "Include":
                // Each tree needs its own reader, since _components must hold the components of
                // that tree alone.
                return new TemplateReader().ReadTree(root);
            case "Animations":
                return AnimationReader.Read(root);
            case var name:
                var type = TemplateTypes.Find(name) ?? throw new ContentException(
                    root, $"'{name}' is no class of settings. A template begins with Object, Include, Animations or such a class.");
                var settings = Activator.CreateInstance(type)!;
                // Settings belong to no object, so there is no owner from which a path could
                // count.
                FieldReader.Fill(settings, root, null);
                return settings;
        }
    }

    /// <summary>The original of another template that is needed at this place.</summary>
    public static object Load(XObject where, string path)
    {
        // A missing file, or a template that needs itself, is reported at the node that asked for
        // it.
        try
        {
            return Templates.Load(path);
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException)
        {
            throw new ContentException(where, exception.Message, exception);
        }
    }

    private static XElement Parse(string file)
    {
        try
        {
            // Later errors take their file and line from the node they concern, and nodes know
            // these only when loaded with both options.
            return XDocument.Load(file, LoadOptions.SetBaseUri | LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException exception)
        {
            // Broken XML yields no node to point at, so the place comes from the file name and the
            // parser's line.
            throw new ContentException(file, exception.LineNumber, exception.Message, exception);
        }
    }

    private SceneObject ReadTree(XElement element)
    {
        var root = ReadObject(element, null);

        // Now that everything is there, fields can refer to it.
        foreach (var (component, source) in _components)
        {
            // Animators have a reader of their own; their elements are not matched to fields here.
            if (component is Animator animator)
            {
                AnimationReader.Fill(animator, source);
            }
            else
            {
                FieldReader.Fill(component, source, component.Object);
            }
        }

        return root;
    }

    private SceneObject ReadObject(XElement element, SceneObject? parent)
    {
        var isNew = element.Name.LocalName == "Object";
        var made = isNew ? StartObject(element, parent) : Include(element, parent);
        // Placement comes before content, so an object stands in its place before its children
        // measure their room against it.
        TemplatePlacement.Apply(made, element);
        ReadContent(made, element, isNew);
        return made;
    }

    private static SceneObject StartObject(XElement element, SceneObject? parent)
    {
        var name = element.Attribute("name")?.Value
            ?? throw new ContentException(element, "An object needs a name: write <Object name=\"...\">.");
        // Only the root starts a building phase; everything below is created directly under its
        // parent.
        return parent is null ? SceneObject.StartBuilding(name) : new SceneObject(name, parent);
    }

    private static SceneObject Include(XElement element, SceneObject? parent)
    {
        var path = element.Attribute("template")
            ?? throw new ContentException(element, "Say what to include: write <Include template=\"Prefab/...\">.");
        if (Load(path, path.Value) is not SceneObject original)
        {
            throw new ContentException(path, $"'{path.Value}' holds settings, not an object.");
        }

        // The original is shared by all who load it, so changes from this element must go to a
        // copy. Without a name attribute the copy keeps the original's name.
        var copy = new TreeCopier().Copy(original);
        copy.Name = element.Attribute("name")?.Value ?? copy.Name;
        if (parent is not null)
        {
            copy.FinishBuilding(parent);
        }

        return copy;
    }

    /// <param name="isNew">Whether each component is to be added. Otherwise the object's own ones are set first.</param>
    private void ReadContent(SceneObject target, XElement element, bool isNew)
    {
        // Children are handled in order, so a Change finds only what came with an Include or
        // stands before it in the file.
        foreach (var child in element.Elements())
        {
            switch (child.Name.LocalName)
            {
                case "Object" or "Include":
                    ReadObject(child, target);
                    break;
                case "Change":
                    var changed = ObjectPath.Find(target, child.Attribute("object")
                        ?? throw new ContentException(child, "Say what to change: write <Change object=\"...\">."));
                    TemplatePlacement.Apply(changed, child);
                    // The changed object may already have the component, so it is looked for
                    // before a new one is added.
                    ReadContent(changed, child, isNew: false);
                    break;
                default:
                    ReadComponent(target, child, isNew);
                    break;
            }
        }
    }

    private void ReadComponent(SceneObject target, XElement element, bool isNew)
    {
        var name = element.Name.LocalName;
        // A settings class is refused here too, even though Find knows its name.
        if (TemplateTypes.Find(name) is not { } type || !type.IsSubclassOf(typeof(Behaviour)))
        {
            throw new ContentException(element, $"There is no component '{name}'. {TemplateTypes.Advise(name)}");
        }

        // Compares the exact type, so a derived component is not mistaken for its base. On a new
        // object two equal elements make two components; otherwise both set the first one.
        var component = isNew ? null : target.Components.FirstOrDefault(component => component.GetType() == type);
        component ??= target.AddComponent((Behaviour)Activator.CreateInstance(type)!);
        if (element.Attribute("enabled") is { } enabled)
        {
            component.IsEnabled = FieldReader.ReadPlain<bool>(enabled);
        }

        // The fields wait until the tree is complete, because a path may lead to an object further
        // down the file.
        _components.Add((component, element));
    }
}
