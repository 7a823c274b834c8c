namespace Brindlecourt;

/// <summary>Gives a label the distance between letters that suits the player's language.</summary>
public sealed class LocalizedTextSpace : Behaviour
{
    [FromTemplate] private float _spaceForJapanese;
    [FromTemplate] private float _spaceForEnglish;

    public float Space => MasterDataAccessor.CurrentLanguage == "ja" ? _spaceForJapanese : _spaceForEnglish;

    public void UpdateSpacing(float space) => Get<Label>()!.LetterSpacing = space;

    protected override void OnCreate() => UpdateSpacing(Space);
}
