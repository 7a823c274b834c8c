using System.Buffers;

namespace Brindlecourt.Engine;

/// <summary>Where a line may end: after a space, and between Japanese letters unless punctuation would stand alone.</summary>
internal static class LineBreaks
{
    private const int FirstJapanese = 0x2E80;

    private static readonly SearchValues<char> NeverFirst = SearchValues.Create(
        "、。，．・：；？！!?,.:;%)]}’”）］｝〕〉》」』】〙〗゛゜ヽヾゝゞ々〻ー～…‥‼⁇⁈⁉ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ");

    private static readonly SearchValues<char> NeverLast = SearchValues.Create("([{‘“（［｛〔〈《「『【〘〖");

    private static readonly SearchValues<char> PhraseEnds = SearchValues.Create("、。？！…）　を");

    public static bool IsAllowed(in TextLetter before, in TextLetter after)
    {
        if (after.IsSpace || after.IsLineEnd)
        {
            return false;
        }

        if (before.IsSpace || (before.Letter == '-' && char.IsLetter((char)after.Letter)))
        {
            return true;
        }

        return (before.Letter >= FirstJapanese || after.Letter >= FirstJapanese)
            && !NeverFirst.Contains((char)after.Letter)
            && !NeverLast.Contains((char)before.Letter);
    }

    /// <summary>
    /// Japanese has no spaces, but a phrase mostly ends in punctuation, or in hiragana that another script follows. The polite
    /// お and ご belong to the word after them.
    /// </summary>
    public static bool EndsPhrase(in TextLetter before, in TextLetter after) => IsAllowed(before, after)
        && (before.IsSpace
            || before.Letter == '-'
            || PhraseEnds.Contains((char)before.Letter)
            || NeverLast.Contains((char)after.Letter)
            || (IsHiragana(before.Letter) && before.Letter is not ('お' or 'ご') && !IsHiragana(after.Letter)));

    private static bool IsHiragana(int letter) => letter is >= 'ぁ' and <= 'ゖ';
}
