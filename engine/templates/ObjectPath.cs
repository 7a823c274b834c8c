using System.Xml.Linq;

namespace Brindlecourt.Engine;

/// <summary>
/// How templates refer to objects: "Panel/Ok" is below the object that asks, "." is that object, ".." the one above it, and a
/// path that begins with "/" counts from the top of the template. A name that only one object below has needs no way to it.
/// </summary>
internal static class ObjectPath
{
    public static SceneObject Find(SceneObject from, XAttribute path) => Find(from, path, path.Value);

    public static SceneObject Find(SceneObject from, XObject where, string path)
    {
        var current = from;
        var rest = path;
        if (rest.StartsWith('/'))
        {
            while (current.Parent is { } parent)
            {
                current = parent;
            }

            rest = rest[1..];
        }

        foreach (var name in rest.Split('/', StringSplitOptions.RemoveEmptyEntries))
        {
            var next = name switch
            {
                "." => current,
                ".." => current.Parent,
                _ => current.Find(name) ?? FindOnly(current, where, name),
            };
            current = next ?? throw new ContentException(
                where, $"'{path}' leads nowhere: {current.Path} has no '{name}'. {Nearest.Advise(path, PathsBelow(from, ""))}");
        }

        return current;
    }

    public static IEnumerable<SceneObject> AllBelow(SceneObject top) => top.Children.SelectMany(child => AllBelow(child).Prepend(child));

    private static SceneObject? FindOnly(SceneObject top, XObject where, string name)
    {
        var found = AllBelow(top).Where(below => below.Name == name).ToList();
        return found.Count <= 1
            ? found.FirstOrDefault()
            : throw new ContentException(where, $"Say which '{name}' is meant: {string.Join(", ", found.Select(each => each.Path))}.");
    }

    private static IEnumerable<string> PathsBelow(SceneObject from, string prefix) => from.Children.SelectMany(
        child => PathsBelow(child, $"{prefix}{child.Name}/").Prepend(prefix + child.Name));
}
