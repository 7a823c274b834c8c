using System.Buffers;

namespace Brindlecourt.Engine;

/// <summary>Where a line may end: after a space, and between Japanese letters unless punctuation would stand alone.</summary>
internal static class LineBreaks
{
    private const int FirstJapanese = 0x2E80;

    private static readonly SearchValues<char> NeverFirst = SearchValues.Create(
        "、。，．・：；？！!?,.:;%)]}’”）］｝〕〉》」』】〙〗゛゜ヽヾゝゞ々〻ー～…‥‼⁇⁈⁉ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ");

    private static readonly SearchValues<char> NeverLast = SearchValues.Create("([{‘“（［｛〔〈《「『【〘〖");

    private static readonly SearchValues<char> ClauseEnds = SearchValues.Create("、。？！）");

    // Particles and endings. Other hiragana mostly stand inside a word, as in 引き出し.
    private static readonly SearchValues<char> WordEnds = SearchValues.Create("のはがへもでてにとかやらばどくるたなだ");

    private static readonly SearchValues<char> BeforePolite = SearchValues.Create("のはがへもでてに");

    public static bool IsAllowed(in TextLetter before, in TextLetter after)
    {
        if (after.IsSpace || after.IsLineEnd)
        {
            return false;
        }

        // Dots after a full stop begin the next sentence.
        if (before.IsSpace || (before.Letter, after.Letter) is ('。', '…') || (before.Letter == '-' && char.IsLetter((char)after.Letter)))
        {
            return true;
        }

        return (before.Letter >= FirstJapanese || after.Letter >= FirstJapanese)
            && !NeverFirst.Contains((char)after.Letter)
            && !NeverLast.Contains((char)before.Letter);
    }

    /// <summary>Japanese has no spaces, but a clause ends in punctuation, and a phrase mostly in a particle.</summary>
    /// <remarks>Ask only where a line may end.</remarks>
    public static bool Ends(TextUnit unit, in TextLetter before, in TextLetter after)
    {
        var (last, next) = ((char)before.Letter, (char)after.Letter);
        return unit == TextUnit.Letter || before.IsSpace || last == '-' || ClauseEnds.Contains(last)
            || (unit == TextUnit.Phrase && EndsPhrase(last, next));
    }

    private static bool EndsPhrase(char last, char next)
    {
        if (last == 'を' || NeverLast.Contains(next))
        {
            return true;
        }

        // The polite お and ご begin a word, and so does another script.
        return next is 'お' or 'ご' ? BeforePolite.Contains(last) : !IsHiragana(next) && WordEnds.Contains(last);
    }

    private static bool IsHiragana(char letter) => letter is >= 'ぁ' and <= 'ゖ';
}

/// <summary>What a line of Japanese keeps together. Words between spaces always stay whole.</summary>
internal enum TextUnit
{
    Letter,
    Phrase,
    Clause,
}
