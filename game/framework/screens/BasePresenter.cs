using System.Globalization;

namespace Brindlecourt;

/// <summary>The logic of a screen, with the ways to open windows and the standard dialogs over it.</summary>
public abstract class BasePresenter : Behaviour
{
    private const string OkDialogPath = "Prefab/Common/OkDialogBox";
    private const string OkCancelDialogPath = "Prefab/Common/OkCancelDialogBox";

    /// <summary>The stack that this presenter pushes on.</summary>
    public abstract CanvasStack? CanvasStack { get; }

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

    public DialogBox OpenDialogOk(string title, string body, string okText, Action? onOk)
    {
        var dialog = NewDialog(OkDialogPath, title, body, okText, onOk);
        return PushCanvas(dialog);
    }

    public DialogBox OpenDialogOk(string title, string body, Action? onOk) =>
        OpenDialogOk(title, body, StringMasterData.Get("UI_DIALOG_OK"), onOk);

    public DialogBox OpenDialogOk(string body, Action? onOk) => OpenDialogOk("", body, onOk);

    public DialogBox OpenDialogOkWithKey(string bodyKey, Action? onOk) => OpenDialogOk(StringMasterData.Get(bodyKey), onOk);

    public DialogBox OpenDialogOkWithKey(string titleKey, string bodyKey, Action? onOk) =>
        OpenDialogOk(StringMasterData.Get(titleKey), StringMasterData.Get(bodyKey), onOk);

    public DialogBox OpenDialogOkCancel(
        string title, string body, string okText, string cancelText, Action? onOk, Action? onCancel)
    {
        var dialog = NewDialog(OkCancelDialogPath, title, body, okText, onOk);
        dialog.CancelText = cancelText;
        dialog.OnCancel = onCancel;
        return PushCanvas(dialog);
    }

    public DialogBox OpenDialogOkCancel(string title, string body, Action? onOk, Action? onCancel) =>
        OpenDialogOkCancel(title, body, StringMasterData.Get("UI_DIALOG_OK"), StringMasterData.Get("UI_DIALOG_CANCEL"), onOk, onCancel);

    public DialogBox OpenDialogOkCancelWithKey(
        string titleKey, string bodyKey, string okTextKey, string cancelTextKey, Action? onOk, Action? onCancel) =>
        OpenDialogOkCancel(
            StringMasterData.Get(titleKey),
            StringMasterData.Get(bodyKey),
            StringMasterData.Get(okTextKey),
            StringMasterData.Get(cancelTextKey),
            onOk,
            onCancel);

    public DialogBox OpenDialogOkCancelWithKey(string titleKey, string bodyKey, Action? onOk, Action? onCancel) =>
        OpenDialogOkCancel(StringMasterData.Get(titleKey), StringMasterData.Get(bodyKey), onOk, onCancel);

    public DialogBox OpenDialogOkCancelWithKey(string bodyKey, Action? onOk, Action? onCancel) =>
        OpenDialogOkCancelWithKey("", bodyKey, onOk, onCancel);

    /// <summary>Nothing can be played while the server is looked after, so the way leads back to the title.</summary>
    public DialogBox OpenMaintenanceDialog() =>
        OpenDialogOkWithKey("UI_DIALOG_UNDER_MAINTENANCE", static () => SceneNavigator.Instance?.Change(SceneName.Title));

    public DialogBox OpenApiErrorDialog(ApiRequest request, Action? onFinished) => OpenDialogOk(ParseApiError(request), onFinished);

    /// <summary>During maintenance <paramref name="onFinished"/> is never called.</summary>
    public DialogBox OpenApiErrorDialogAndCheckMaintenance(ApiRequest request, Action? onFinished) =>
        request.UnderMaintenance ? OpenMaintenanceDialog() : OpenApiErrorDialog(request, onFinished);

    public T PushCanvas<T>(T canvas)
        where T : StackableCanvas => CanvasStack!.Push(canvas);

    public T PushCanvasTemplate<T>(string resourcePath)
        where T : StackableCanvas => PushCanvasTemplate(Templates.Load<T>(resourcePath));

    public T PushCanvasTemplate<T>(T template)
        where T : StackableCanvas => CanvasStack!.PushTemplate(template);

    private static DialogBox NewDialog(string path, string title, string body, string okText, Action? onOk)
    {
        var dialog = Templates.Make(path).Get<DialogBox>()!;
        dialog.Title = title;
        dialog.Body = body;
        dialog.OkText = okText;
        dialog.OnOk = onOk;
        return dialog;
    }
}
