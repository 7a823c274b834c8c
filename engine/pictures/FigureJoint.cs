namespace Brindlecourt.Engine;

/// <summary>The place at which parts of a figure turn: those of one kind, of which one is shown at a time.</summary>
/// <param name="Parent">The number of the joint it hangs on, or -1.</param>
public sealed record FigureJoint(string Name, int Parent, IReadOnlyList<FigurePart> Parts);
