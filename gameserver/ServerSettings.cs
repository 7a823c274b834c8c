using System.Security.Cryptography;

namespace Brindlecourt.Server;

/// <summary>What a server is started with.</summary>
/// <param name="DataFolder">Holds the database and the operator's file. It is not touched before the first call.</param>
/// <param name="ContentFolder">The packer's <see cref="ServedFiles.Folder"/>.</param>
/// <param name="Report">Gets what the operator should know, one line at a time and on any thread.</param>
public sealed record ServerSettings(string DataFolder, string ContentFolder, TimeProvider Clock, Action<string> Report)
{
    /// <summary>It runs alone, for several players: tries are limited, and a damaged database is left to the operator.</summary>
    public bool IsShared { get; init; }

    /// <summary>Gives a number from the first up to below the second. A run that must repeat itself replaces it.</summary>
    public Func<int, int, int> DrawUserId { get; init; } = RandomNumberGenerator.GetInt32;
}
