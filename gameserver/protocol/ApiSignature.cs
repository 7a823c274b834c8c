using System.Security.Cryptography;
using System.Text;

namespace Brindlecourt;

/// <summary>The signatures that game and server both work out. Every copy of the game can: they show damage, not who calls.</summary>
public static class ApiSignature
{
    private const int Rounds = 5;

    /// <summary>Of a request or an answer. The query is no part of it.</summary>
    /// <param name="path">Of the call, below <see cref="Api.BasePath"/>.</param>
    public static string CalcContentHash(string path, string body)
    {
        var text = Api.BasePath + path + body;
        for (var round = 0; round < Rounds; round++)
        {
            text = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text + BuildSettings.Current.ApiSalt)));
        }

        return text;
    }

    /// <summary>What the stand-in store puts under the JSON text of an order.</summary>
    public static string SignOrder(string order) => Convert.ToHexStringLower(
        HMACSHA256.HashData(Encoding.UTF8.GetBytes(BuildSettings.Current.StoreKey), Encoding.UTF8.GetBytes(order)));
}
