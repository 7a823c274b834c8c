namespace Brindlecourt.Sound;

/// <summary>A member of the house band.</summary>
/// <param name="Source">The text that decides how it sounds.</param>
public sealed record Instrument(string Name, IReadOnlyList<Layer> Layers, string Source)
{
    /// <summary>An effect's own layer has no name: nobody else plays it.</summary>
    public bool IsPlayed => Name != "";
}
