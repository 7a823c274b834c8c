/*
 * Sets the object active or inactive at its creation, by the current language.
 */
namespace Brindlecourt;

/// <summary>Shows its object in some languages only.</summary>
public sealed class LanguageFilter : Behaviour
{
    [FromTemplate] private bool _japanese;
    [FromTemplate] private bool _english;

    /// <summary>
    /// The match is exact: null, other codes and even "JA" give false.
    /// </summary>
    public bool ShouldActivate(string? language) => language switch
    {
        "ja" => _japanese,
        "en" => _english,
        _ => false,
    };

    protected override void OnCreate() =>
        Object.SetActive(ShouldActivate(MasterDataAccessor.CurrentLanguage));
}
