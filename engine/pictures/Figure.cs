namespace Brindlecourt.Engine;

/// <summary>
/// A cut-out character: flat parts that hang on each other and turn around their joints. <see cref="FigurePlayer"/> moves them.
/// </summary>
public sealed class Figure
{
    private readonly List<FigureJoint> _joints = [];
    private readonly int[] _jointOfPart;

    /// <param name="parts">From back to front.</param>
    public Figure(string name, IReadOnlyList<FigurePart> parts)
    {
        Name = name;
        Parts = parts;
        while (parts.FirstOrDefault(part => Find(part.Joint) < 0 && (part.Parent is null || Find(part.Parent) >= 0)) is { } next)
        {
            _joints.Add(new FigureJoint(next.Joint, Find(next.Parent), parts.Where(part => part.Joint == next.Joint).ToArray()));
        }

        _jointOfPart = parts.Select(part => Find(part.Joint)).ToArray();
        if (_jointOfPart.Contains(-1))
        {
            throw new InvalidDataException($"Parts of the figure '{name}' hang on each other in a circle.");
        }
    }

    public string Name { get; }

    /// <summary>From back to front.</summary>
    public IReadOnlyList<FigurePart> Parts { get; }

    /// <summary>Each stands behind the one it hangs on.</summary>
    public IReadOnlyList<FigureJoint> Joints => _joints;

    public int GetJoint(string name) => Find(name) is >= 0 and var joint
        ? joint
        : throw new KeyNotFoundException($"The figure '{Name}' has no '{name}'. {Nearest.Advise(name, _joints.Select(known => known.Name))}");

    /// <param name="part">Its number in <see cref="Parts"/>.</param>
    public int GetJoint(int part) => _jointOfPart[part];

    private int Find(string? joint) => _joints.FindIndex(known => known.Name == joint);
}
