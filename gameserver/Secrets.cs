using System.Security.Cryptography;
using System.Text;

namespace Brindlecourt.Server;

/// <summary>Passwords and migration codes are random and long, so a plain hash keeps them safe.</summary>
internal static class Secrets
{
    public static string Hash(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));

    /// <summary>Takes the same time wherever the two differ.</summary>
    public static bool AreEqual(string given, string? known) =>
        known is not null && CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(given), Encoding.UTF8.GetBytes(known));
}
