/*
 * Builds the standard dialogs and puts them, like other windows, on the stack that the derived
 * presenter supplies. The shorter overloads fill in button texts or look texts up by key, and end
 * in the two full ones, which make the dialog, set its texts and callbacks and push it. The caller
 * gets the dialog back at once, while the answer comes later through onOk or onCancel.
 */
namespace Brindlecourt;

/// <summary>The logic of a screen, with the ways to open windows and the standard dialogs over it.</summary>
public abstract partial class BasePresenter : Behaviour
{
    private const string OkDialogPath = "Prefab/Common/OkDialogBox";
    private const string OkCancelDialogPath = "Prefab/Common/OkCancelDialogBox";

    /// <summary>The stack that this presenter pushes on.</summary>
    public abstract CanvasStack? CanvasStack { get; }

    /// <summary>
    /// An answer starts the closing, and onOk runs only after the closing animation, just before
    /// the dialog is destroyed. Closing it through Close runs no callback.
    /// </summary>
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

    /// <summary>
    /// The back key counts as cancel when the template has a cancel button, so onCancel can run
    /// without a click.
    /// </summary>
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

    /// <summary>
    /// Needs a stack: the property may be null, and then this throws.
    /// </summary>
    public T PushCanvas<T>(T canvas)
        where T : StackableCanvas => CanvasStack!.Push(canvas);

    public T PushCanvasTemplate<T>(string resourcePath)
        where T : StackableCanvas => PushCanvasTemplate(Templates.Load<T>(resourcePath));

    /// <summary>
    /// Returns the copy that went on the stack, not the template, so changes to the result leave
    /// the template as it was.
    /// </summary>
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
