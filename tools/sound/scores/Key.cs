namespace Brindlecourt.Sound;

/// <summary>The notes that a piece is written in.</summary>
public sealed class Key
{
    private static readonly (string Name, int FromMajor)[] _modes =
        [("major", 0), ("dorian", 2), ("phrygian", 4), ("lydian", 5), ("mixolydian", 7), ("minor", 9)];

    private static readonly int[] _majorSteps = [0, 2, 4, 5, 7, 9, 11];

    private readonly HashSet<int> _notes;

    private Key(int major) => _notes = [.. _majorSteps.Select(step => (major + step) % 12)];

    public bool Has(int pitch) => _notes.Contains(pitch % 12);

    /// <summary>Reads "G major" or "A dorian". Only the notes of C, G and D major go with every effect.</summary>
    public static Key Parse(string tonic, string mode)
    {
        var known = _modes.FirstOrDefault(entry => entry.Name == mode);
        if (known.Name == null || !Pitch.TryParseClass(tonic, out var note))
        {
            var modes = string.Join(' ', _modes.Select(entry => entry.Name));
            throw new FormatException($"'{tonic} {mode}' is no key. Modes are {modes}.");
        }

        var major = (note - known.FromMajor + 12) % 12;
        return major is 0 or 2 or 7
            ? new Key(major)
            : throw new FormatException($"{tonic} {mode} lacks notes that the effects play. Use the notes of C, G or D major.");
    }
}
