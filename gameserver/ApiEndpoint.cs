/*
 * Takes each API request from routing to the written answer. Answer calls Serve and turns what it
 * throws into a status and a JSON body. Serve finds the call by method and path, stops for
 * maintenance or too many tries, reads the body and checks its signature, and only then runs the
 * handler inside a database transaction. Nothing is sent before Answer has the whole text, so
 * until then status and headers can still change.
 */
using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using Microsoft.AspNetCore.Http;
using static Brindlecourt.Api;

namespace Brindlecourt.Server;

/// <summary>What all calls have in common: maintenance, limits, signatures, one transaction, and the form of the answer.</summary>
internal sealed class ApiEndpoint(ServerSettings settings, Database database, OperatorFile operatorFile)
{
    /// <summary>
    /// Both limits count bytes before decoding: 65,536 for ordinary calls, 1,048,576 for a backup.
    /// </summary>
    private const int LongestBody = 64 * 1024;
    private const int LongestBackup = 1024 * 1024;

    private static readonly JsonSerializerOptions Json = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>Each answers its record, or none when there is nothing to say.</summary>
    private static readonly Dictionary<ApiType, Func<Call, object?>> Handlers = new()
    {
        [ApiType.Register] = Accounts.Register,
        [ApiType.Login] = Accounts.Login,
        [ApiType.FetchUpdate] = static call => call.Content.ReadVersions(),
        [ApiType.HealthCheck] = static _ => null,
        [ApiType.UpdateUserName] = Silent(Accounts.UpdateName),
        [ApiType.UpdateProfileIcon] = Silent(Accounts.UpdateIcon),
        [ApiType.DeleteUser] = Silent(Accounts.Delete),
        [ApiType.Backup] = Silent(Backups.Keep),
        [ApiType.CreateMigrationCode] = Backups.CreateCode,
        [ApiType.Restore] = Backups.Restore,
        [ApiType.DeleteMigrationCode] = Silent(Backups.DeleteCode),
        [ApiType.GetNotice] = Announcements.ListNotices,
        [ApiType.GetPresent] = Announcements.ListPresents,
        [ApiType.GetModifier] = Corrections.List,
        [ApiType.UpdateModifier] = Silent(Corrections.MarkDone),
        [ApiType.JoinEventRanking] = EventRankings.Join,
        [ApiType.UpdateEventRanking] = Silent(EventRankings.UpdateScore),
        [ApiType.GetEventRanking] = EventRankings.ListGroup,
        [ApiType.JoinExtraRanking] = Silent(ExtraRankings.Join),
        [ApiType.UpdateExtraRanking] = Silent(ExtraRankings.UpdateScore),
        [ApiType.GetExtraRanking] = ExtraRankings.ListBest,
        [ApiType.GetExtraRankingWinner] = ExtraRankings.ListWinners,
        [ApiType.GetExtraRankingWinCount] = ExtraRankings.ListWinCounts,
        [ApiType.VerifyPurchaseAndroid] = Purchases.Verify,
        [ApiType.PurchaseAndroid] = Silent(Purchases.Record),
    };

    /// <summary>
    /// Static fields are set in the order of the text, so this has to stay below Handlers.
    /// ToDictionary throws if two calls share a method and path, which would keep the class from
    /// loading.
    /// </summary>
    private static readonly Dictionary<(string Method, string Path), ApiType> Routes =
        Handlers.Keys.ToDictionary(static type => ($"{ApiRegistry[type].method}", BasePath + ApiRegistry[type].path));

    private readonly TryLimit _tries = new(settings.Clock);

    public async Task Answer(HttpContext context)
    {
        var body = "{}";
        try
        {
            body = await Serve(context);
        }
        catch (ApiFailure failure)
        {
            context.Response.StatusCode = failure.Status;
            body = JsonSerializer.Serialize(new ApiSchema.Definition.Error { error_code = failure.Code, args = [] }, Json);
        }
        catch (Exception exception) when (!context.RequestAborted.IsCancellationRequested)
        {
            settings.Report($"{context.Request.Path} failed: {exception}");
            // Drops the status and headers that Serve may have set; the body is still the {} from
            // above.
            context.Response.Clear();
            context.Response.StatusCode = StatusCodes.Status500InternalServerError;
        }

        // ContentLength counts bytes, not characters: é is one character but two bytes.
        var bytes = Encoding.UTF8.GetBytes(body);
        context.Response.ContentType = "application/json; charset=utf-8";
        context.Response.ContentLength = bytes.Length;
        await context.Response.Body.WriteAsync(bytes);
    }

    /// <summary>
    /// Fits a handler without a result into the table; Serve turns the null into {}.
    /// </summary>
    private static Func<Call, object?> Silent(Action<Call> handle) => call =>
    {
        handle(call);
        return null;
    };

    private static async Task<string> ReadBody(HttpRequest request, int longest)
    {
        try
        {
            // Asks for one byte more than allowed, so the wait ends either with the whole body or
            // with proof that it is too long. With 65,536 allowed, a body of exactly that length
            // passes, and one more byte refuses it, whatever still follows.
            var read = await request.BodyReader.ReadAtLeastAsync(longest + 1);
            var body = read.Buffer.Length <= longest ? Encoding.UTF8.GetString(read.Buffer) : null;
            // The text is copied out before this line, because AdvanceTo gives the buffer back to
            // the pipe.
            request.BodyReader.AdvanceTo(read.Buffer.End);
            return body ?? throw ApiFailure.TooLarge;
        }
        catch (BadHttpRequestException exception)
        {
            throw exception.StatusCode == StatusCodes.Status413PayloadTooLarge ? ApiFailure.TooLarge : ApiFailure.Unreadable;
        }
    }

    /// <returns>The body of the answer.</returns>
    private async Task<string> Serve(HttpContext context)
    {
        var (request, response) = (context.Request, context.Response);
        if (!Routes.TryGetValue((request.Method, request.Path.Value!), out var type))
        {
            throw ApiFailure.NoSuchCall;
        }

        var (orders, content) = operatorFile.Read();
        if (orders.Maintenance is { } maintenance)
        {
            response.StatusCode = StatusCodes.Status503ServiceUnavailable;
            return maintenance.FinishedAt is { } end ? JsonSerializer.Serialize(new { finished_at = end.UnixSeconds }) : "{}";
        }

        var isGuessable = type is ApiType.Register or ApiType.Login or ApiType.DeleteUser or ApiType.Restore;
        // Asked before the body is read, so a refused try costs little. A server that is not
        // shared skips the limit.
        if (settings.IsShared && isGuessable && !_tries.Allow(context.Connection.RemoteIpAddress!))
        {
            throw ApiFailure.TooManyTries;
        }

        var path = ApiRegistry[type].path;
        var body = await ReadBody(request, type == ApiType.Backup ? LongestBackup : LongestBody);
        if (request.Headers[SignatureHeader] != ApiSignature.CalcContentHash(path, body))
        {
            throw ApiFailure.Unreadable;
        }

        var call = new Call(context, body, (int)settings.Clock.GetUtcNow().ToUnixTimeSeconds(), database, orders, content, settings);
        // An exception from the handler leaves before the commit. Serializing comes after it, so a
        // handler has to return finished data, not a query that still needs the database. The
        // static type object makes the serializer go by the record's own type.
        var answer = JsonSerializer.Serialize(database.InTransaction(() => Handlers[type](call)) ?? new object(), Json);
        // Signed over the very text that is sent, so answer must not change after this.
        response.Headers[SignatureHeader] = ApiSignature.CalcContentHash(path, answer);
        response.Headers[NowHeader] = call.Now.ToString(CultureInfo.InvariantCulture);

        // Always, so that a demand which the operator takes back ends for the games that are running.
        response.Headers[ForceUpdateHeader] = orders.MinAppVersion ?? "0.0.0";
        return answer;
    }
}
