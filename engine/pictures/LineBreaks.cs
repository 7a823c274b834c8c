using System.Buffers;

namespace Brindlecourt.Engine;

/// <summary>Where a line may end: after a space, and between Japanese letters unless punctuation would stand alone.</summary>
internal static class LineBreaks
{
    private const int FirstJapanese = 0x2E80;

    private static readonly SearchValues<char> NeverFirst = SearchValues.Create(
        "、。，．・：；？！!?,.:;%)]}’”）］｝〕〉》」』】〙〗゛゜ヽヾゝゞ々〻ー～…‥‼⁇⁈⁉ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ");

    private static readonly SearchValues<char> NeverLast = SearchValues.Create("([{‘“（［｛〔〈《「『【〘〖");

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
}
