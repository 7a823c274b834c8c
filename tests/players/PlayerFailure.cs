namespace Brindlecourt.Players;

/// <summary>The game did something that a player must never meet.</summary>
internal sealed class PlayerFailure(string message) : Exception(message);
