using System.Globalization;

namespace Brindlecourt;

/// <summary>Gives a label its text in the player's language, once.</summary>
public sealed class LocalizedText : Behaviour
{
    [FromTemplate] private string _textKey = "";

    /// <summary>Such as 1,234,567, in every language.</summary>
    public static string NumberWithThousandSeparator(int number) => number.ToString("#,0", CultureInfo.InvariantCulture);

    public void LoadTextFromStringMaster() => Get<Label>()!.Text = StringMasterData.Get(_textKey);

    protected override void OnCreate() => LoadTextFromStringMaster();
}
