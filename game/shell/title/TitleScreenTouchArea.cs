namespace Brindlecourt;

/// <summary>The whole screen as one door: it opens as soon as a finger touches it.</summary>
public sealed class TitleScreenTouchArea : Behaviour, IPointerDown
{
    public Action? OnClicked { get; set; }

    public void OnPointerDown(PointerEvent e) => OnClicked?.Invoke();
}
