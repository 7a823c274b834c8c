/*
 * Turns a click on either button into a call of OnSelected, which is looked up at the click, so a
 * handler may be set after OnCreate, and without one the click does nothing.
 */
namespace Brindlecourt;

/// <summary>One button for each language.</summary>
public sealed class LanguageSelectView : BaseView
{
    [FromTemplate] private Button _buttonJa = null!;
    [FromTemplate] private Button _buttonEn = null!;

    /// <summary>Gets "ja" or "en".</summary>
    public Action<string>? OnSelected { get; set; }

    protected override void OnCreate()
    {
        _buttonJa.AddSafeClickEvent(() => OnSelected?.Invoke("ja"));
        _buttonEn.AddSafeClickEvent(() => OnSelected?.Invoke("en"));
    }
}
