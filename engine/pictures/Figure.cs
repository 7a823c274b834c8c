namespace Brindlecourt.Engine;

/// <summary>
/// A cut-out character: flat parts that hang on each other and turn around their joints. <see cref="FigurePlayer"/> moves them.
/// </summary>
public sealed class Figure
{
    /// <param name="parts">From back to front.</param>
    public Figure(string name, IReadOnlyList<FigurePart> parts)
    {
        Name = name;
        Parts = parts;
        ParentsFirst = [];
        while (ParentsFirst.Length < parts.Count)
        {
            var next = Enumerable.Range(0, parts.Count).Except(ParentsFirst).Where(HangsOnSomethingFirm).ToList();
            ParentsFirst = next.Count > 0
                ? [.. ParentsFirst, .. next]
                : throw new InvalidDataException($"Parts of the figure '{name}' hang on each other in a circle, or on nothing.");
        }
    }

    public string Name { get; }

    /// <summary>From back to front.</summary>
    public IReadOnlyList<FigurePart> Parts { get; }

    /// <summary>The numbers of the parts, each behind that of the part it hangs on.</summary>
    internal int[] ParentsFirst { get; }

    private bool HangsOnSomethingFirm(int part) =>
        Parts[part].Parent is not { } parent || Array.Exists(ParentsFirst, other => Parts[other].Joint == parent);
}
