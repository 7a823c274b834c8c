namespace Brindlecourt;

/// <summary>The close button of the notices, and the words for when there are none.</summary>
public sealed class NoticeView : WindowView
{
    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private SceneObject _noContent = null!;

    public Action? OnClosed { get; set; }

    protected override void OnCreate() => _closeButton.AddSafeClickEvent(() => OnClosed?.Invoke());

    public void UpdateNoContentText(bool visible) => _noContent.SetActive(visible);
}
