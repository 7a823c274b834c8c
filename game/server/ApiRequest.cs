using System.Net;
using System.Text.Json;

namespace Brindlecourt;

/// <summary>One request to the game server, and how it ended.</summary>
public sealed class ApiRequest
{
    /// <summary>What became of the transfer, whatever the server had to say.</summary>
    public enum TransferResult
    {
        InProgress,
        Success,
        ConnectionError,
        ProtocolError,
        DataProcessingError,
    }

    public TransferResult Result { get; init; }

    /// <summary>The HTTP status; 0 when no answer came.</summary>
    public int StatusCode { get; init; }

    /// <summary>The body of the answer; "" when none came.</summary>
    public string RawResponse { get; init; } = "";

    /// <summary>Somebody else than the server seems to have written the answer.</summary>
    public bool IsResponseValidationError { get; init; }

    public bool UnderMaintenance => StatusCode == (int)HttpStatusCode.ServiceUnavailable;

    /// <summary>The server's reason for a failure: code -1 when it cannot be read, none when the server gave none.</summary>
    public ApiSchema.Definition.Error? DeserializeErrorResponse()
    {
        try
        {
            return JsonSerializer.Deserialize<ApiSchema.Definition.Error>(RawResponse, JsonResolver.Options);
        }
        catch (JsonException)
        {
            return new ApiSchema.Definition.Error { error_code = -1 };
        }
    }
}
