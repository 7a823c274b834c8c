using System.Reflection;

namespace Brindlecourt.Engine;

/// <summary>The classes that templates know by their simple names.</summary>
internal static class TemplateTypes
{
    private static readonly HashSet<Assembly> Assemblies = [];
    private static readonly Dictionary<string, Type> Types = [];

    static TemplateTypes() => Add(typeof(TemplateTypes).Assembly);

    public static void Add(Assembly assembly)
    {
        if (!Assemblies.Add(assembly))
        {
            return;
        }

        foreach (var type in assembly.GetTypes())
        {
            if (type is { IsClass: true, IsAbstract: false, IsGenericTypeDefinition: false })
            {
                Types.TryAdd(type.Name, type);
            }
        }
    }

    public static Type? Find(string name) => Types.GetValueOrDefault(name);

    public static string Advise(string name) =>
        Nearest.Advise(name, Types.Values.Where(type => type.IsSubclassOf(typeof(Behaviour))).Select(type => type.Name));
}
