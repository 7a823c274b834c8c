namespace Brindlecourt;

/// <summary>A figure as it appears in stories.</summary>
public sealed class StoryCharacter : Behaviour
{
    [FromTemplate] private FigurePlayer _figure = null!;
    [FromTemplate] private bool _isHanging;

    public FigurePlayer Figure => _figure;

    /// <summary>Such a figure comes down from the top of its place.</summary>
    public bool IsHanging => _isHanging;
}
