namespace Brindlecourt.Sound;

/// <summary>One bar of a voice, or of the chords, with the line where it stands.</summary>
public sealed record ScoreBar<T>(int Line, IReadOnlyList<T> Items);
