namespace Brindlecourt.Stages;

/// <summary>How one game went.</summary>
/// <param name="Problem">What must not happen: an error, a lock that nobody lifted, a board that never rests. Empty if all is well.</param>
public sealed record GameResult(bool IsCleared, int MovesLeft, int Shuffles, double MachineSeconds, string Problem);
