namespace Brindlecourt.Engine;

/// <summary>A cut-out character: flat parts that hang on each other and turn around their joints.</summary>
/// <param name="Parts">From back to front.</param>
public sealed record Figure(string Name, IReadOnlyList<FigurePart> Parts);
