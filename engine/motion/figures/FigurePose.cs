using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>Where all parts of a figure are at this moment.</summary>
internal sealed class FigurePose(FigureRig rig)
{
    private const int ValuesPerPart = 5;

    private readonly float[] _values = new float[(rig.Parts.Count + 1) * ValuesPerPart];
    private readonly bool[] _isShown = new bool[rig.Parts.Count];
    private readonly Matrix3x2[] _places = new Matrix3x2[rig.Parts.Count];

    public bool Talks { get; set; }

    public bool IsShown(int part) => _isShown[part];

    /// <summary>From the drawn place of a part to its present one, in design pixels around the figure's foot, y up.</summary>
    public ref readonly Matrix3x2 PlaceOf(int part) => ref _places[part];

    /// <summary>As the figure is drawn.</summary>
    public void Reset()
    {
        Array.Clear(_values);
        Talks = false;
        for (var i = 0; i < _isShown.Length; i++)
        {
            _isShown[i] = rig.Parts[i].IsShown;
        }
    }

    /// <summary>Values of several animations add up.</summary>
    public void Add(int part, PartValue value, float amount) => _values[(part * ValuesPerPart) + (int)value] += amount;

    public void Show(int part, bool isShown) => _isShown[part] = isShown;

    /// <summary>Lets a part take the place of the one of its kind that shows.</summary>
    public void Wear(int part)
    {
        foreach (var other in rig.KindOf(part))
        {
            _isShown[other] = other == part;
        }
    }

    public void Arrange()
    {
        var whole = Move(rig.Whole, Vector2.Zero);
        foreach (var part in rig.ParentsFirst)
        {
            var parent = rig.ParentOf(part);
            _places[part] = Move(part, rig.Parts[part].Pivot) * (parent < 0 ? whole : _places[parent]);
        }
    }

    private Matrix3x2 Move(int part, Vector2 pivot)
    {
        var values = _values.AsSpan(part * ValuesPerPart, ValuesPerPart);
        var matrix = Matrix3x2.CreateTranslation(-pivot)
            * Matrix3x2.CreateScale(1f + values[(int)PartValue.Wider], 1f + values[(int)PartValue.Higher])
            * Matrix3x2.CreateRotation(-float.DegreesToRadians(values[(int)PartValue.Turn]));
        matrix.Translation += pivot + new Vector2(values[(int)PartValue.Right], values[(int)PartValue.Up]);
        return matrix;
    }
}
