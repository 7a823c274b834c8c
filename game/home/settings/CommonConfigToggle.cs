/*
 * Keeps a toggle and two optional scene objects in step, one shown while on and the other while
 * off, and passes each change on to subscribers after redrawing.
 */
namespace Brindlecourt;

/// <summary>One switch of the settings. Its whole row takes the tap.</summary>
public sealed class CommonConfigToggle : Behaviour
{
    [FromTemplate] private Toggle _toggle = null!;
    [FromTemplate] private SceneObject? _isOnObject;
    [FromTemplate] private SceneObject? _isOffObject;

    public event Action<bool>? ValueChangedEvent;

    protected override void OnCreate() => _toggle.Changed += isOn =>
    {
        UpdateToggleView(isOn);
        ValueChangedEvent?.Invoke(isOn);
    };

    public void SetValue(bool isActive)
    {
        _toggle.IsOn = isActive;
        // Redraws directly, so the picture is right whether or not the assignment above raises
        // Changed.
        UpdateToggleView(isActive);
    }

    private void UpdateToggleView(bool isActive)
    {
        _isOnObject?.SetActive(isActive);
        _isOffObject?.SetActive(!isActive);
    }
}
