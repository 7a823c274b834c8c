using System.Collections;
using System.Globalization;
using System.Net;
using System.Text;
using System.Text.Json;

namespace Brindlecourt;

/// <summary>
/// One signed request to the game server, and how it ended. It is sent once and shows nothing: the caller decides what a
/// failure means.
/// </summary>
public sealed class ApiRequest : IDisposable
{
    public const int DEFAULT_TIMEOUT = 10;

    private readonly string _path;
    private HttpTransfer? _request;
    private string? _responseText;

    private ApiRequest(Api.ApiType apiType, string query, string body)
    {
        ApiType = apiType;
        (Method, _path) = Api.ApiRegistry[apiType];
        var isPost = Method == Api.Method.POST;
        _request = new HttpTransfer(isPost ? HttpMethod.Post : HttpMethod.Get, UrlManager.ApiBaseUrl + _path + query)
        {
            Content = isPost ? new StringContent(body, Encoding.UTF8, "application/json") : null,
            TimeoutSec = DEFAULT_TIMEOUT,
            Headers =
            {
                [Api.SignatureHeader] = ApiSignature.CalcContentHash(_path, isPost ? body : ""),
                [Api.OsHeader] = $"{(int)OsType.CurrentOsType}",
                [Api.AppVersionHeader] = DeviceInfo.ApplicationVersion,
            },
        };
    }

    public Api.ApiType ApiType { get; }

    public Api.Method Method { get; }

    /// <summary>In seconds.</summary>
    public int Timeout
    {
        get => _request?.TimeoutSec ?? 0;
        set => _request?.TimeoutSec = value;
    }

    public TransferResult Result => _request?.Result ?? TransferResult.InProgress;

    /// <summary>The HTTP status; 0 when no answer came.</summary>
    public int StatusCode => _request?.StatusCode ?? 0;

    /// <summary>What went wrong with the transfer; "" when nothing did.</summary>
    public string Error => _request?.Error ?? "";

    /// <summary>The body of the answer; "" when none came.</summary>
    public string RawResponse => _responseText ?? "";

    /// <summary>Status 200, a body, and the right signature.</summary>
    public bool Succeeded => HasAnswer && !IsResponseValidationError;

    /// <summary>Somebody else than the server seems to have written the answer.</summary>
    public bool IsResponseValidationError { get; private set; }

    public bool IsServerApiError => Result == TransferResult.ProtocolError;

    public bool UnderMaintenance => StatusCode == (int)HttpStatusCode.ServiceUnavailable;

    private bool HasAnswer => _request is { Succeeded: true } && RawResponse.Length > 0;

    /// <param name="parameters">The query of a GET (texts and whole numbers), or the body of a POST.</param>
    public static ApiRequest Create(Api.ApiType apiType, Dictionary<string, object?>? parameters = null) =>
        Api.ApiRegistry[apiType].method == Api.Method.GET
            ? new ApiRequest(apiType, CreateQueryParameter(parameters), "")
            : Create(apiType, JsonSerializer.Serialize(parameters ?? [], JsonResolver.Options));

    public static ApiRequest Create(Api.ApiType apiType, string body) => new(apiType, "", body);

    /// <param name="record">The call's request of <see cref="ApiSchema"/>.</param>
    public static ApiRequest Create<T>(Api.ApiType apiType, T record)
        where T : class => record is IDictionary pairs
        ? Create(apiType, pairs.Keys.Cast<string>().ToDictionary(static key => key, object? (key) => pairs[key]))
        : Create(apiType, JsonSerializer.Serialize(record, JsonResolver.Options));

    /// <summary>A routine that ends with the transfer, however that went.</summary>
    public IEnumerator Send()
    {
        ObjectDisposedException.ThrowIf(_request is null, this);
        var (request, sentAt) = (_request, Time.RealNow);
        yield return request.Send();
        if (_request is null)
        {
            yield break;
        }

        _responseText = Encoding.UTF8.GetString(request.Data);
        if (request.Result == TransferResult.Success)
        {
            ReadHeaders(request, Time.RealNow - sentAt);
        }

        IsResponseValidationError =
            HasAnswer && request.GetResponseHeader(Api.SignatureHeader) != ApiSignature.CalcContentHash(_path, RawResponse);
    }

    /// <summary>None when the body is the JSON word null.</summary>
    /// <exception cref="JsonException">The body does not fit the record.</exception>
    public T? DeserializeResponse<T>()
        where T : class => JsonSerializer.Deserialize<T>(RawResponse, JsonResolver.Options);

    /// <summary>The server's reason for a failure: code -1 when it cannot be read, none when the server gave none.</summary>
    public ApiSchema.Definition.Error? DeserializeErrorResponse()
    {
        try
        {
            return DeserializeResponse<ApiSchema.Definition.Error>();
        }
        catch (JsonException)
        {
            return new ApiSchema.Definition.Error { error_code = -1 };
        }
    }

    /// <summary>None when the body is no JSON object.</summary>
    public Dictionary<string, JsonElement>? DeserializeResponseToDictionary()
    {
        try
        {
            return DeserializeResponse<Dictionary<string, JsonElement>>();
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public void Dispose()
    {
        _request?.Dispose();
        (_request, _responseText, IsResponseValidationError) = (null, null, false);
    }

    private static string CreateQueryParameter(Dictionary<string, object?>? parameters)
    {
        var pairs = (parameters ?? [])
            .Where(static pair => pair.Value is string or int)
            .Select(static pair => $"{pair.Key}={WebUtility.UrlEncode(Convert.ToString(pair.Value, CultureInfo.InvariantCulture))}");
        return string.Join('&', pairs) is { Length: > 0 } query ? "?" + query : "";
    }

    private static void ReadHeaders(HttpTransfer request, double secondsUnderWay)
    {
        if (int.TryParse(request.GetResponseHeader(Api.NowHeader), CultureInfo.InvariantCulture, out var now))
        {
            ServerTime.ReadAnswer(now, secondsUnderWay);
        }

        if (request.GetResponseHeader(Api.ForceUpdateHeader) is { Length: > 0 } version)
        {
            ForceUpdateVersion.UpdateForceUpdateVersion(version);
        }
    }
}
