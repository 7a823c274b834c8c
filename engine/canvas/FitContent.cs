using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>Makes its area as large as the text, the picture or the group of parts that it holds.</summary>
public sealed class FitContent : Behaviour
{
    [FromTemplate] private bool _width = true;
    [FromTemplate] private bool _height = true;
    [FromTemplate] private float _mostWidth = float.PositiveInfinity;
    [FromTemplate] private Vector2 _margin;

    /// <summary>Does at once what would be done before the next picture.</summary>
    public void Refresh()
    {
        // A picture beside a group is its background.
        if (!IsRunning || (Get<LayoutGroup>() ?? Get<ISizedByContent>()) is not { } content || Object.Area is not { } area)
        {
            return;
        }

        var size = content.GetContentSize((_width ? _mostWidth : area.Size.X) - (2f * _margin.X)) + (2f * _margin);
        area.Size = new Vector2(_width ? size.X : area.Size.X, _height ? size.Y : area.Size.Y);
        (content as LayoutGroup)?.Place();
    }

    protected internal override void OnLayout() => Refresh();
}
