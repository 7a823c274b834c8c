namespace Brindlecourt.Sound;

/// <summary>A note as a score names it: by its pitch, or by its place in the chord that sounds.</summary>
public readonly record struct ScoreTone(ScoreToneKind Kind, int Value)
{
    public bool NeedsChord => Kind is ScoreToneKind.OfChord or ScoreToneKind.Bass or ScoreToneKind.Fifth;
}

public enum ScoreToneKind
{
    Written,
    OfChord,
    Bass,
    Fifth,
    Drum,
}
