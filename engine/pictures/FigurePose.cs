using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>Holds how a figure stands at this moment, and finds the place of each part.</summary>
public sealed class FigurePose
{
    private readonly JointPose[] _joints;
    private readonly Matrix3x2[] _matrices;

    public FigurePose(Figure figure)
    {
        Figure = figure;
        _joints = new JointPose[figure.Joints.Count];
        _matrices = new Matrix3x2[figure.Joints.Count];
        Reset();
    }

    public Figure Figure { get; }

    /// <param name="joint">From <see cref="Figure.GetJoint(string)"/>.</param>
    public ref JointPose this[int joint] => ref _joints[joint];

    public ref JointPose this[string joint] => ref _joints[Figure.GetJoint(joint)];

    /// <summary>Lets the figure stand as it was drawn.</summary>
    public void Reset()
    {
        for (var i = 0; i < _joints.Length; i++)
        {
            _joints[i] = new JointPose();
            foreach (var part in Figure.Joints[i].Parts)
            {
                _joints[i].Part = part.IsShown ? part : _joints[i].Part;
            }
        }
    }

    /// <summary>Shows a part in place of its variants.</summary>
    /// <param name="name">Such as "mouth-open".</param>
    public void Show(string name)
    {
        foreach (var part in Figure.Parts)
        {
            if (part.Name == name)
            {
                this[part.Joint].Part = part;
                return;
            }
        }

        throw new KeyNotFoundException($"The figure '{Figure.Name}' has no part '{name}'. {Nearest.Advise(name, Figure.Parts.Select(part => part.Name))}");
    }

    /// <summary>Finds all places anew. Called after changes, before the figure is drawn.</summary>
    public void Update()
    {
        for (var i = 0; i < _joints.Length; i++)
        {
            ref readonly var pose = ref _joints[i];
            var joint = Figure.Joints[i];
            var pivot = (pose.Part ?? joint.Parts[0]).Pivot;
            var place = Matrix3x2.CreateTranslation(-pivot)
                * Matrix3x2.CreateScale(pose.Scale)
                * Matrix3x2.CreateRotation(-pose.Turn * MathF.PI / 180f)
                * Matrix3x2.CreateTranslation(pivot + pose.Shift);
            _matrices[i] = joint.Parent < 0 ? place : place * _matrices[joint.Parent];
        }
    }

    /// <summary>Answers whether a part shows, and what moves it from its place in the drawing to its place now.</summary>
    /// <param name="part">Its number in <see cref="Figure.Parts"/>.</param>
    public bool IsShown(int part, out Matrix3x2 place)
    {
        var joint = Figure.GetJoint(part);
        place = _matrices[joint];
        return _joints[joint].Part == Figure.Parts[part];
    }
}
