namespace Brindlecourt;

/// <summary>A choice in a story. Only taking one closes it: the back key does not.</summary>
public sealed class StorySelectDialog : DialogBoxBase
{
    private const int MOST_CHOICES = 4;

    [FromTemplate] private Button[] _buttons = [];
    [FromTemplate] private AssetReference _seSelect = null!;

    /// <summary>Called when the dialog has gone.</summary>
    public Action<int>? OnSelected { get; set; }

    public IReadOnlyList<Button> Buttons => _buttons;

    /// <summary>Of too many choices the first two are offered.</summary>
    public static string GetTemplatePath(int choices) => $"Prefab/Story/UI/StorySelectDialog{(choices <= MOST_CHOICES ? choices : 2)}";

    protected override void OnCreate()
    {
        foreach (var (index, button) in _buttons.Index())
        {
            button.AddSafeClickEvent(() => OnButtonClicked(index));
        }
    }

    public void ShowSelections(IReadOnlyList<string> texts)
    {
        foreach (var (index, button) in _buttons.Index())
        {
            button.Object.GetBelow<Label>()!.Text = texts.ElementAtOrDefault(index) ?? "";
            button.Object.SetActive(index < texts.Count);
        }
    }

    private void OnButtonClicked(int index)
    {
        SEManager.Instance.Play(_seSelect);
        foreach (var button in _buttons)
        {
            button.IsEnabled = false;
        }

        OnAfterDestroyed += () => OnSelected?.Invoke(index);
        RemoveFromStack();
    }
}
