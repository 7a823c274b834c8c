namespace Brindlecourt.Tests;

public sealed class ApiErrorTests : IDisposable
{
    private readonly TestTables _tables = new();

    public ApiErrorTests() => TestTables.BuildIn("StringMasterData_ja.bytes", """
        [
          {"key": "API_ERROR_UNKNOWN_CODE", "value": "Code {0}"},
          {"key": "API_ERROR_7", "value": "[name] is not [name], says [who]."}
        ]
        """);

    public void Dispose() => _tables.Dispose();

    [Theory]
    [InlineData(503, 2, true, "", "UI_DIALOG_UNDER_MAINTENANCE")]
    [InlineData(0, 0, true, "", "API_ERROR_NETWORK")]
    [InlineData(400, 2, true, "", "API_ERROR_NETWORK")]
    [InlineData(400, 3, true, "null", "API_ERROR_RESPONSE_VALIDATION")]
    [InlineData(400, 3, false, "null", "API_ERROR_DEFAULT")]
    [InlineData(400, 3, false, "<html>", "Code -1")]
    [InlineData(400, 3, false, """{"error_code": 8}""", "Code 8")]
    [InlineData(400, 3, false, """{"error_code": 7, "args": {"name": "Tea"}}""", "Tea is not Tea, says [who].")]
    public void The_first_reason_that_holds_decides_the_text(int status, int result, bool isForged, string body, string text)
    {
        var request = new ApiRequest
        {
            StatusCode = status,
            Result = (ApiRequest.TransferResult)result,
            IsResponseValidationError = isForged,
            RawResponse = body,
        };
        Assert.Equal(text, BasePresenter.ParseApiError(request));
    }
}
