namespace Brindlecourt.Engine.Desktop;

/// <summary>The machine has no display, or one that cannot show the game.</summary>
public sealed class NoWindowException(bool hasDisplay, Exception? cause = null) : Exception("There is nothing to draw on.", cause)
{
    public bool HasDisplay => hasDisplay;
}
