using System.Reflection;
using System.Security.Cryptography;
using System.Text;

namespace Brindlecourt.Content;

/// <summary>
/// Packs one kind of content. A step runs only when its source files or the code that packs them changed,
/// and it collects all problems of its files before the build stops.
/// </summary>
public abstract class PackStep
{
    /// <summary>The folder below the source folder that the step reads.</summary>
    public abstract string Folder { get; }

    /// <summary>The folder below the output folder that the step writes.</summary>
    protected virtual string OutputFolder => Folder;

    /// <summary>Folders besides <see cref="Folder"/> whose files the step looks at.</summary>
    protected virtual IEnumerable<string> OtherFolders => [];

    /// <summary>The code whose change asks for a new packing.</summary>
    protected virtual IEnumerable<Assembly> Code => [GetType().Assembly];

    protected abstract void Pack(string source, string output, Problems problems);

    /// <summary>Packs when something changed. Answers whether it did.</summary>
    public bool PackIfChanged(string sourceRoot, string outputRoot, Problems problems)
    {
        var output = Path.Combine(outputRoot, OutputFolder);
        var stampFile = Path.Combine(outputRoot, Folder + ".stamp");
        var stamp = Stamp(sourceRoot);
        if (Directory.Exists(output) && File.Exists(stampFile) && File.ReadAllText(stampFile) == stamp)
        {
            return false;
        }

        Directory.CreateDirectory(output);
        File.Delete(stampFile);
        var known = problems.Count;
        Pack(Path.Combine(sourceRoot, Folder), output, problems);
        if (problems.Count == known)
        {
            File.WriteAllText(stampFile, stamp);
        }

        return true;
    }

    private string Stamp(string sourceRoot)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var assembly in Code)
        {
            hash.AppendData(assembly.ManifestModule.ModuleVersionId.ToByteArray());
        }

        foreach (var folder in OtherFolders.Prepend(Folder).Select(name => Path.Combine(sourceRoot, name)).Where(Directory.Exists))
        {
            foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            {
                hash.AppendData(Encoding.UTF8.GetBytes(Path.GetRelativePath(sourceRoot, file)));
                hash.AppendData(SHA256.HashData(File.ReadAllBytes(file)));
            }
        }

        return Convert.ToHexString(hash.GetHashAndReset());
    }
}
