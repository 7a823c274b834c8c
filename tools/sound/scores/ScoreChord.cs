/*
 * Pairs a chord with the beats it lasts within its bar.
 */
namespace Brindlecourt.Sound;

public sealed record ScoreChord(Chord Chord, double Beats);
