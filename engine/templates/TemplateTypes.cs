/*
 * Finds the class that an element of a template names, among the assemblies handed to Add and this
 * one. Find tries the usual namespaces first, searches every class by simple name only if that
 * fails, and remembers the answer.
 */
using System.Reflection;

namespace Brindlecourt.Engine;

/// <summary>The classes that templates know by their simple names.</summary>
internal static class TemplateTypes
{
    private static readonly string[] UsualNamespaces = ["Brindlecourt.Engine", "Brindlecourt"];
    private static readonly List<Assembly> Assemblies = [typeof(TemplateTypes).Assembly];
    /// <summary>
    /// Misses are kept as null, so an unknown name is searched for only once.
    /// </summary>
    private static readonly Dictionary<string, Type?> Found = [];

    // Loading every class of the game would hold up the first picture, so this comes last.
    private static IEnumerable<Type> All => Assemblies.SelectMany(static assembly => assembly.GetTypes()).Where(CanBeMade);

    public static void Add(Assembly assembly)
    {
        if (!Assemblies.Contains(assembly))
        {
            Assemblies.Add(assembly);
            // A name that was missing may exist in the new assembly, so remembered answers must
            // go.
            Found.Clear();
        }
    }

    public static Type? Find(string name)
    {
        if (!Found.TryGetValue(name, out var found))
        {
            Found[name] = found = FindInUsualNamespaces(name) ?? All.FirstOrDefault(type => type.Name == name);
        }

        return found;
    }

    public static string Advise(string name) =>
        Nearest.Advise(name, All.Where(type => type.IsSubclassOf(typeof(Behaviour))).Select(type => type.Name));

    private static Type? FindInUsualNamespaces(string name) => Assemblies
        .SelectMany(assembly => UsualNamespaces.Select(space => assembly.GetType($"{space}.{name}")))
        .FirstOrDefault(CanBeMade);

    /// <summary>
    /// Activator.CreateInstance fails on abstract and open generic classes. Null, which
    /// Assembly.GetType gives for an unknown name, fails the pattern too.
    /// </summary>
    private static bool CanBeMade(Type? type) => type is { IsClass: true, IsAbstract: false, IsGenericTypeDefinition: false };
}
