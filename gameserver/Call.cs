using System.Globalization;
using System.Text.Json;
using Microsoft.AspNetCore.Http;

namespace Brindlecourt.Server;

/// <summary>One call whose signature is right, with all that its answer may depend on.</summary>
/// <param name="Now">In Unix seconds.</param>
internal sealed record Call(HttpContext Http, string Body, int Now, Database Database, OperatorOrders Orders, ServedContent Content, ServerSettings Settings)
{
    public T Read<T>()
        where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(Body) ?? throw ApiFailure.Unreadable;
        }
        catch (JsonException)
        {
            throw ApiFailure.Unreadable;
        }
    }

    public int QueryNumber(string key) =>
        int.TryParse(Http.Request.Query[key], CultureInfo.InvariantCulture, out var number) ? number : throw ApiFailure.Unreadable;

    public string QueryText(string key) => Http.Request.Query[key].ToString();

    /// <summary>The id of the player who is logged in. Without one the call ends here.</summary>
    /// <param name="claimedId">The id that the request names; it has to be the caller's own.</param>
    public int RequirePlayer(int? claimedId = null) =>
        LoginCookie.Read(this) is { } id && (claimedId ?? id) == id ? id : throw ApiFailure.NotLoggedIn;

    /// <summary>Leaves out the body, which may hold a password.</summary>
    public override string ToString() => Http.Request.Path;
}
