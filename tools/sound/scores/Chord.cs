namespace Brindlecourt.Sound;

/// <summary>The notes that belong together for a while, as steps from C.</summary>
public sealed class Chord
{
    private static readonly Dictionary<string, int[]> _kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["6"] = [0, 4, 7, 9],
        ["9"] = [0, 4, 7, 10, 14],
        ["sus2"] = [0, 2, 7],
        ["sus4"] = [0, 5, 7],
        ["7sus4"] = [0, 5, 7, 10],
        ["dim"] = [0, 3, 6],
    };

    private readonly int[] _notes;

    private Chord(string name, int root, int bass, int[] steps)
    {
        Name = name;
        Bass = bass;
        _notes = [.. steps.Select(step => (root + step) % 12)];

        // The bass must move when it is asked for the fifth.
        Fifth = _notes[2] == bass ? root : _notes[2];
    }

    public string Name { get; }

    public int Bass { get; }

    public int Fifth { get; }

    public bool Has(int pitch) => _notes.Contains(pitch % 12) || pitch % 12 == Bass;

    /// <summary>The chord's notes from a pitch upwards, the first being 1.</summary>
    public int Note(int number, int low)
    {
        // Five notes lie too close: the bass has the root already.
        var notes = _notes.Length > 4 ? _notes.AsSpan(1) : _notes;
        for (var pitch = low; ; pitch++)
        {
            if (notes.Contains(pitch % 12) && --number == 0)
            {
                return pitch;
            }
        }
    }

    /// <summary>Reads "C", "Am7" or "D7/F#".</summary>
    public static Chord Parse(string text)
    {
        var parts = text.Split('/');
        var rootLength = parts[0] is [_, '#' or 'b', ..] ? 2 : 1;
        if (parts.Length > 2 || parts[0] == "" || !Pitch.TryParseClass(parts[0][..rootLength], out var root)
            || !_kinds.TryGetValue(parts[0][rootLength..], out var steps))
        {
            var known = string.Join(" C", _kinds.Keys.Skip(1));
            throw new FormatException($"'{text}' is no chord. Known are C C{known}, each with /E for another bass.");
        }

        var bass = root;
        return parts.Length == 1 || Pitch.TryParseClass(parts[1], out bass)
            ? new Chord(text, root, bass, steps)
            : throw new FormatException($"'{parts[1]}' is no bass note.");
    }
}
