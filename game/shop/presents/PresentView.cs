/*
 * Passes the present box's clicks to delegates set by the presenter and shows the state it is
 * told, deciding nothing itself.
 */
namespace Brindlecourt;

/// <summary>The buttons of the present box, and the words for an empty one.</summary>
public sealed class PresentView : WindowView
{
    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private Button _receiveAllButton = null!;
    [FromTemplate] private SceneObject _noContent = null!;

    public Action? OnClosed { get; set; }

    public Action? OnReceiveAll { get; set; }

    protected override void OnCreate()
    {
        _closeButton.AddSafeClickEvent(() => OnClosed?.Invoke());
        _receiveAllButton.AddSafeClickEvent(() => OnReceiveAll?.Invoke());
    }

    public void UpdateNoContentText(bool visible) => _noContent.SetActive(visible);

    /// <summary>
    /// The button stays in sight and only stops taking clicks when there is nothing to claim.
    /// </summary>
    public void UpdateReceiveAllButton(bool enable) => _receiveAllButton.IsInteractable = enable;
}
