using System.Runtime.CompilerServices;

namespace Brindlecourt.Engine;

/// <summary>How the parts of a figure hang together, and what it can do. All players of the figure share it.</summary>
internal sealed class FigureRig
{
    private static readonly ConditionalWeakTable<Figure, FigureRig> Known = [];

    private readonly int[] _parents;
    private readonly int[][] _kinds;

    private FigureRig(Figure figure)
    {
        Figure = figure;
        _parents = [.. Parts.Select(part => part.Parent is { } parent ? FindAll(parent)[0] : -1)];
        _kinds = [.. Parts.Select(part => FindAll(part.Joint))];
        Animations = PoseReader.Read(this);
    }

    public Figure Figure { get; }

    public IReadOnlyList<FigurePart> Parts => Figure.Parts;

    /// <summary>The number that stands for the whole figure where parts are counted.</summary>
    public int Whole => Parts.Count;

    public IReadOnlyList<FigureAnimation> Animations { get; }

    public int[] ParentsFirst => Figure.ParentsFirst;

    public static FigureRig Of(Figure figure) => Known.GetValue(figure, static figure => new FigureRig(figure));

    public int ParentOf(int part) => _parents[part];

    /// <summary>The parts of which one shows at a time, such as all mouths.</summary>
    public int[] KindOf(int part) => _kinds[part];

    /// <returns>-1 when the figure has no such part.</returns>
    public int Find(string name)
    {
        for (var i = 0; i < Parts.Count; i++)
        {
            if (Parts[i].Name == name)
            {
                return i;
            }
        }

        return -1;
    }

    /// <summary>The part of this name, or all of this kind.</summary>
    public int[] FindAll(string name) =>
        [.. Enumerable.Range(0, Parts.Count).Where(part => Parts[part].Name == name || Parts[part].Joint == name)];
}
