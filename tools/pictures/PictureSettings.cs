/*
 * Gives each picture its settings: defaults first, then whatever the matching lines of a text file
 * change. Read goes through the lines in order and lets With apply a line's words to each key that
 * its pattern matches. As the records are immutable, With answers a changed copy, which replaces
 * the one in the array. Mistakes become problems with a line number, and reading goes on, so that
 * one run reports them together.
 */
using System.Globalization;
using System.IO.Enumeration;
using System.Numerics;
using Brindlecourt.Engine;

namespace Brindlecourt.Pictures;

/// <summary>What the file beside the drawings says of one picture.</summary>
/// <param name="Scale">Pixels drawn for each design pixel.</param>
public sealed record PictureSettings(string Atlas, Border Border, Vector2? Pivot, float Scale)
{
    public const string FileName = "pictures.txt";

    /// <summary>How far out of focus it is, in design pixels; nothing smaller can be seen.</summary>
    public float Blur { get; init; }

    /// <summary>Whether a faded copy, KEY_worn, is packed beside it.</summary>
    public bool HasWornCopy { get; init; }

    /// <summary>Whether its soft shadow, KEY_shadow, is packed beside it.</summary>
    public bool HasShadow { get; init; }

    /// <summary>Whether its shape is traced, so that it can be touched.</summary>
    public bool HasOutline { get; init; }

    /// <summary>Answers the settings of each key in turn.</summary>
    public static IReadOnlyList<PictureSettings> Read(string file, IReadOnlyList<string> keys, ICollection<PictureProblem> problems)
    {
        // A picture starts in an atlas named after its folder, 'board' for 'board/tile', without
        // border or own pivot, at two pixels for each design pixel.
        var all = keys.Select(key => new PictureSettings(key[..key.LastIndexOf('/')], default, null, 2f)).ToArray();
        // Without the file the defaults stand.
        var lines = File.Exists(file) ? File.ReadAllLines(file) : [];
        foreach (var (index, line) in lines.Index())
        {
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0].StartsWith('#'))
            {
                continue;
            }

            // The first word may hold * and ? and is matched without regard to case. Later lines
            // win over earlier ones, so general patterns belong above special ones.
            var meant = Enumerable.Range(0, keys.Count).Where(i => FileSystemName.MatchesSimpleExpression(words[0], keys[i])).ToList();
            if (meant.Count == 0)
            {
                problems.Add(new PictureProblem(file, index + 1, $"No picture is called '{words[0]}'. {Nearest.Advise(words[0], keys)}"));
            }

            try
            {
                // The words are the same for all these keys, so a wrong one already throws at the
                // first key, before anything is assigned: the line changes nothing and is reported
                // once.
                foreach (var i in meant)
                {
                    all[i] = all[i].With(keys[i], words.AsSpan(1));
                }
            }
            catch (FormatException wrong)
            {
                problems.Add(new PictureProblem(file, index + 1, wrong.Message));
            }
        }

        return all;
    }

    /// <summary>
    /// Each case takes one keyword with its values and calls itself with the rest: 'scale 1 worn'
    /// sets the scale, then the copy, then ends at the empty list. A keyword with too few values
    /// falls through to the last case. 'atlas *' must stay above the general atlas case; it makes
    /// 'pieces/tile_red' share the atlas 'pieces/tile' with its other colours.
    /// </summary>
    private PictureSettings With(string key, ReadOnlySpan<string> words) => words switch
    {
        [] => this,
        ["border", var left, var top, var right, var bottom, .. var rest] =>
            (this with { Border = new Border(Number(left), Number(top), Number(right), Number(bottom)) }).With(key, rest),
        ["pivot", var x, var y, .. var rest] => (this with { Pivot = new Vector2(Number(x), Number(y)) }).With(key, rest),
        ["scale", var scale, .. var rest] => (this with { Scale = Number(scale) }).With(key, rest),
        ["blur", var blur, .. var rest] => (this with { Blur = Number(blur) }).With(key, rest),
        ["worn", .. var rest] => (this with { HasWornCopy = true }).With(key, rest),
        ["shadow", .. var rest] => (this with { HasShadow = true }).With(key, rest),
        ["outline", .. var rest] => (this with { HasOutline = true }).With(key, rest),
        ["atlas", "*", .. var rest] => (this with { Atlas = key.Split('_')[0] }).With(key, rest),
        ["atlas", var atlas, .. var rest] => (this with { Atlas = atlas }).With(key, rest),
        [var word, ..] => throw new FormatException(
            $"'{word}' says nothing here. Write 'border left top right bottom', 'pivot x y', 'scale n', 'blur n', 'atlas name', 'worn', 'shadow' or 'outline'."),
    };

    /// <summary>
    /// The invariant culture makes '0.5' mean the same on every machine.
    /// </summary>
    private static float Number(string word) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
        ? number
        : throw new FormatException($"'{word}' is no number.");
}
