namespace Brindlecourt;

/// <summary>Shows what an event or a bonus has in store. It grants nothing.</summary>
public sealed class RewardContentConfirmDialog : RewardDialogBase
{
    [FromTemplate] private Label _body = null!;

    public static RewardContentConfirmDialog Create(IReadOnlyList<string> itemKeys, IReadOnlyList<int> itemCounts)
    {
        var dialog = Templates.Make<RewardContentConfirmDialog>("Prefab/Common/RewardContentConfirmDialog");
        dialog.Show(itemKeys, itemCounts);
        return dialog;
    }

    public void Show(IReadOnlyList<string> itemKeys, IReadOnlyList<int> itemCounts) => ItemContainer.CreateItems(itemKeys, itemCounts);

    public void UpdateBodyText(string text)
    {
        _body.Text = text;
        _body.Object.SetActive(text.Length > 0);
    }
}
