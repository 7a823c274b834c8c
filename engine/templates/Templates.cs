using System.Reflection;

namespace Brindlecourt.Engine;

/// <summary>
/// The objects and settings that people write as files; see the guide beside this code. A file is read once and copied from
/// then on. Its path below the template folder, without the ending, is the resource path.
/// </summary>
public static class Templates
{
    private const string ReferencePrefix = "template:";

    private static readonly Dictionary<string, object> Originals = [];
    private static readonly List<string> Loading = [];

    /// <summary>The files of templates that do not come from <see cref="Resources"/>; "" for those that were removed.</summary>
    private static Dictionary<string, string> Elsewhere => ThisRun.Elsewhere;

    private static RunValues ThisRun => RunState.Of<RunValues>();

    /// <summary>Lets templates use the components and settings of a program part by their simple names.</summary>
    public static void Register(Assembly assembly) => TemplateTypes.Add(assembly);

    /// <summary>Makes the object of a template. Its hooks run inside this call.</summary>
    public static SceneObject Make(string path, SceneObject? parent = null) => Load<SceneObject>(path).Copy(parent);

    /// <summary>Makes the object of a template and answers its component.</summary>
    public static T Make<T>(string path, SceneObject? parent = null)
        where T : class => Make(path, parent).Get<T>() ?? throw Lacks<T>(path);

    /// <summary>
    /// The original that all copies are made from, or a component of it, or a file of settings. It stands outside the world and
    /// is shared: look at it or copy it, but leave it as it is.
    /// </summary>
    public static T Load<T>(string path)
        where T : class
    {
        var original = Load(path);
        return original as T ?? (original as SceneObject)?.Get<T>() ?? throw Lacks<T>(path);
    }

    public static bool Exists(string path) => File.Exists(FileOf(path));

    /// <summary>Takes the templates of another content folder beside those known, or in place of those with the same paths.</summary>
    public static void Add(string contentFolder)
    {
        var folder = Path.Combine(contentFolder, "templates");
        foreach (var file in Directory.Exists(folder) ? Directory.GetFiles(folder, "*.xml", SearchOption.AllDirectories) : [])
        {
            Elsewhere[Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/')] = file;
        }
    }

    /// <summary>For the rest of this run there is no such template, unless it is added.</summary>
    public static void Remove(string path) => Elsewhere[path] = "";

    internal static object Load(string path)
    {
        // What comes from elsewhere ends with its run: the next one may have another folder.
        var (key, originals) = Elsewhere.TryGetValue(path, out var file) ? (file, ThisRun.Originals) : (path, Originals);
        if (originals.TryGetValue(key, out var original))
        {
            return original;
        }

        if (Loading.Contains(path))
        {
            throw new InvalidDataException($"{string.Join(" needs ", [.. Loading, path])}: a template cannot need itself.");
        }

        if (!Exists(path))
        {
            throw new FileNotFoundException($"There is no template '{path}'. Expected {(key == "" ? "a load by address" : FileOf(path))}.");
        }

        Loading.Add(path);
        try
        {
            return originals[key] = TemplateReader.Read(FileOf(path));
        }
        finally
        {
            Loading.Remove(path);
        }
    }

    /// <summary>The path in a text like "template:Prefab/Shop/Row", which stands for a template's original.</summary>
    internal static bool IsReference(string text, out string path)
    {
        path = text.StartsWith(ReferencePrefix, StringComparison.Ordinal) ? text[ReferencePrefix.Length..] : "";
        return path.Length > 0;
    }

    private static string FileOf(string path) => Elsewhere.GetValueOrDefault(path) ?? Resources.FullPath($"templates/{path}.xml");

    private static InvalidDataException Lacks<T>(string path) => new($"The template '{path}' has no {typeof(T).Name} at its top.");

    private sealed class RunValues
    {
        public Dictionary<string, string> Elsewhere { get; } = [];

        /// <summary>By their files.</summary>
        public Dictionary<string, object> Originals { get; } = [];
    }
}
