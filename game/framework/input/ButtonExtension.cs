namespace Brindlecourt;

public static class ButtonExtension
{
    /// <summary>Calls back for clicks that come alone; a later callback takes the place of an earlier one.</summary>
    public static void AddSafeClickEvent(this Button button, Action onClicked) =>
        button.Object.GetOrAdd<SafeButton>().OnClicked = onClicked;
}
