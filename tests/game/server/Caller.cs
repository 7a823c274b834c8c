using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brindlecourt.Tests;

/// <summary>Somebody who calls the server without the game, with a cookie jar of their own.</summary>
internal sealed class Caller(TestServer server) : IDisposable
{
    private readonly HttpClient _client = new(new SocketsHttpHandler { UseProxy = false });

    public int Id { get; private set; }

    public string Password { get; private set; } = "";

    /// <summary>A proxy on the server's machine calls for this address.</summary>
    public string? ForwardedFor { get; set; }

    public object Credentials => new { user_id = Id, password = Password };

    public Caller Join()
    {
        var player = Call("users", new { });
        (Id, Password) = ((int)player["user_id"]!, (string)player["password"]!);
        Call("users/login", Credentials);
        return this;
    }

    /// <summary>A call that has to succeed: a POST with a body, a GET without.</summary>
    public JsonNode Call(string path, object? body = null)
    {
        var (status, answer) = Send(path, body is null ? null : JsonSerializer.Serialize(body));
        Assert.Equal(200, status);
        return JsonNode.Parse(answer)!;
    }

    /// <returns>The status and the error code, such as "403 4".</returns>
    public string Try(string path, object? body = null, string? signature = null)
    {
        var (status, answer) = Send(path, body as string ?? (body is null ? null : JsonSerializer.Serialize(body)), signature);
        return $"{status} {(answer.StartsWith('{') ? JsonNode.Parse(answer)!["error_code"] : null)}".TrimEnd();
    }

    public List<JsonNode> List(string path) => [.. Call(path).AsObject().Single().Value!.AsArray().OfType<JsonNode>()];

    public void Dispose() => _client.Dispose();

    private (int Status, string Body) Send(string path, string? body, string? signature = null)
    {
        // Exactly as written, with its dots.
        var address = new Uri(
            $"{server.Address}{(path[0] == '/' ? path[1..] : "api/v1/" + path)}",
            new UriCreationOptions { DangerousDisablePathAndQueryCanonicalization = true });
        using var request = new HttpRequestMessage(body is null ? HttpMethod.Get : HttpMethod.Post, address);
        request.Content = body is null ? null : new StringContent(body);
        request.Headers.Add(Api.SignatureHeader, signature ?? ApiSignature.CalcContentHash(path.Split('?')[0], body ?? ""));
        if (ForwardedFor is not null)
        {
            request.Headers.Add("X-Forwarded-For", ForwardedFor);
        }

        using var response = _client.Send(request);
        return ((int)response.StatusCode, new StreamReader(response.Content.ReadAsStream()).ReadToEnd());
    }
}
