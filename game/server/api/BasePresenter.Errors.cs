using System.Globalization;

namespace Brindlecourt;

/// <summary>How every screen tells the player that a request has failed.</summary>
public abstract partial class BasePresenter
{
    /// <summary>What to tell the player about a request that failed.</summary>
    public static string ParseApiError(ApiRequest request)
    {
        if (request.UnderMaintenance)
        {
            return StringMasterData.Get("UI_DIALOG_UNDER_MAINTENANCE");
        }

        if (request.Result == TransferResult.ConnectionError || request.StatusCode <= 0)
        {
            return StringMasterData.Get("API_ERROR_NETWORK");
        }

        if (request.IsResponseValidationError)
        {
            return StringMasterData.Get("API_ERROR_RESPONSE_VALIDATION");
        }

        if (request.DeserializeErrorResponse() is not { } error)
        {
            return StringMasterData.Get("API_ERROR_DEFAULT");
        }

        var code = error.error_code.ToString(CultureInfo.InvariantCulture);
        var key = $"API_ERROR_{code}";
        if (!MasterDataAccessor.StringMasterData.HasKey(key))
        {
            return StringMasterData.Format("API_ERROR_UNKNOWN_CODE", code);
        }

        var text = StringMasterData.Get(key);
        foreach (var (name, value) in error.args ?? [])
        {
            text = text.Replace($"[{name}]", value, StringComparison.Ordinal);
        }

        return text;
    }

    /// <summary>Nothing can be played while the server is looked after, so the way leads back to the title.</summary>
    public DialogBox OpenMaintenanceDialog() =>
        OpenDialogOkWithKey("UI_DIALOG_UNDER_MAINTENANCE", static () => SceneNavigator.Instance?.Change(SceneName.Title));

    public DialogBox OpenApiErrorDialog(ApiRequest request, Action? onFinished) => OpenDialogOk(ParseApiError(request), onFinished);

    /// <summary>During maintenance <paramref name="onFinished"/> is never called.</summary>
    public DialogBox OpenApiErrorDialogAndCheckMaintenance(ApiRequest request, Action? onFinished) =>
        request.UnderMaintenance ? OpenMaintenanceDialog() : OpenApiErrorDialog(request, onFinished);
}
