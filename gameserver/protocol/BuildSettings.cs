using System.Text.Json;

namespace Brindlecourt;

/// <summary>
/// What the game shares with the servers that it talks to. It stands in content/settings.json and becomes a part of the program, so
/// the packer and the server use the same.
/// </summary>
public sealed class BuildSettings
{
    public static BuildSettings Current { get; } = Read();

    /// <summary>Of each packed table.</summary>
    public required string TablePassword { get; init; }

    /// <summary>Of the archives in which newer tables are downloaded.</summary>
    public required string TableArchivePassword { get; init; }

    public required string StageArchivePassword { get; init; }

    /// <summary>Goes into the signature of each request and answer.</summary>
    public required string ApiSalt { get; init; }

    /// <summary>With it the stand-in store signs its orders, and the server checks them.</summary>
    public required string StoreKey { get; init; }

    private static BuildSettings Read()
    {
        using var file = typeof(BuildSettings).Assembly.GetManifestResourceStream("settings.json")!;
        return JsonSerializer.Deserialize<BuildSettings>(file)!;
    }
}
