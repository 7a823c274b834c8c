namespace Brindlecourt.Bench;

/// <summary>What one frame took.</summary>
/// <param name="Ours">Milliseconds of the game's frame: update, drawing order and all calls to the graphics device.</param>
/// <param name="Bare">Milliseconds for the same sprites, drawn by the library's own means without anything around them.</param>
internal readonly record struct Lap(double Ours, double Bare);
