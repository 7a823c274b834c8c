namespace Brindlecourt.Engine;

/// <summary>The coarse drawing order, from back to front.</summary>
public enum SortingLayer
{
    Default,
    UI,
}
