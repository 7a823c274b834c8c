using System.Globalization;
using Microsoft.AspNetCore.Http;

namespace Brindlecourt.Server;

/// <summary>A player's id with a proof that only this server can make. It outlives a restart, and dies with the player.</summary>
internal static class LoginCookie
{
    private const string Name = "player";

    public static void Set(Call call, int id) => call.Http.Response.Cookies.Append(
        Name, Make(call.Database, id)!, new CookieOptions { Path = Api.BasePath, HttpOnly = true, SameSite = SameSiteMode.Strict });

    public static int? Read(Call call) =>
        call.Http.Request.Cookies[Name] is { } cookie
        && int.TryParse(cookie.Split('.')[0], CultureInfo.InvariantCulture, out var id)
        && Secrets.AreEqual(cookie, Make(call.Database, id))
            ? id
            : null;

    private static string? Make(Database database, int id)
    {
        if (Accounts.FindPasswordHash(database, id) is not { } passwordHash)
        {
            return null;
        }

        return $"{id}.{Convert.ToHexStringLower(Secrets.Sign($"{id} {passwordHash}", Secrets.ReadKey(database)))}";
    }
}
