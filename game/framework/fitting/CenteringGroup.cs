namespace Brindlecourt;

/// <summary>
/// Keeps a row of pictures and texts in the middle while their widths change, such as a coin and a price. The span always reaches
/// to the group's own place on the left.
/// </summary>
public sealed class CenteringGroup : Behaviour
{
    // In units of the world: less than anybody sees.
    private const float Tolerance = 1e-4f;

    private readonly List<Visual> _found = [];
    private readonly List<(Visual Visual, float Width, float WorldX)> _measured = [];
    private float _leftX;
    private float _rightX;
    private int _beforeChildNum = -1;

    public enum AlignmentType
    {
        Left,
        Center,
        Right,
    }

    public void AdjustPosition()
    {
        _beforeChildNum = Object.Children.Count;
        _leftX = 0f;
        _rightX = float.MinValue;
        _measured.Clear();
        _found.Clear();
        Object.GetAllBelow(_found);
        foreach (var visual in _found)
        {
            Measure(visual);
        }

        if (_measured.Count > 0)
        {
            Object.LocalPosition = Object.LocalPosition with { X = -(_rightX + _leftX) / 2f };
        }
    }

    protected override void OnLayout()
    {
        if (Object.Children.Count != _beforeChildNum || HasChanged())
        {
            AdjustPosition();
        }
    }

    private static float WidthOf(Visual visual) => ((ISizedByContent)visual).GetContentSize().X;

    private bool HasChanged()
    {
        foreach (var (visual, width, worldX) in _measured)
        {
            if (!visual.IsAlive
                || MathF.Abs(WidthOf(visual) - width) > Tolerance
                || MathF.Abs(visual.Object.Position.X - worldX) > Tolerance)
            {
                return true;
            }
        }

        return false;
    }

    private void Measure(Visual visual)
    {
        if (visual is not (Image or Label))
        {
            return;
        }

        var alignment = (visual as Label)?.Alignment switch
        {
            TextAlignment.Left => AlignmentType.Left,
            TextAlignment.Right => AlignmentType.Right,
            _ => AlignmentType.Center,
        };
        var width = WidthOf(visual);
        var scale = visual.Object.LocalScale.X;
        var areaWidth = visual.Object.Area?.Size.X ?? 0f;
        var x = Object.ToLocal(visual.Object.Position).X;
        var left = alignment switch
        {
            AlignmentType.Left => x - (scale * areaWidth / 2f),
            AlignmentType.Right => x + (scale * ((areaWidth / 2f) - width)),
            _ => x - (scale * width / 2f),
        };
        _leftX = Math.Min(_leftX, left);
        _rightX = Math.Max(_rightX, left + (scale * width));
        _measured.Add((visual, width, visual.Object.Position.X));
    }
}
