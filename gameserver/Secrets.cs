using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Brindlecourt.Server;

/// <summary>Passwords and migration codes are random and long, so a plain hash keeps them safe.</summary>
internal static class Secrets
{
    // Above the ids of people and of computer players.
    private const int LowestPseudonym = 1_000_000_000;

    public static string Hash(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));

    /// <summary>Takes the same time wherever the two differ.</summary>
    public static bool AreEqual(string given, string? known) =>
        known is not null && CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(given), Encoding.UTF8.GetBytes(known));

    /// <summary>The server's own, which is as old as its database.</summary>
    public static byte[] ReadKey(Database database) => Convert.FromHexString(database.FindText("SELECT cookie_key FROM server")!);

    public static byte[] Sign(string text, byte[] key) => HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(text));

    /// <summary>A number that stands for a player, always the same, and tells nobody their id.</summary>
    public static int MakePseudonym(int id, byte[] key) =>
        LowestPseudonym + (int)(BinaryPrimitives.ReadUInt32BigEndian(Sign($"pseudonym {id}", key)) % (int.MaxValue - LowestPseudonym));
}
