namespace Brindlecourt;

/// <summary>Lets one list follow another at a part of its speed, as what lies farther away does.</summary>
public sealed class ParallaxScrollRect : Behaviour
{
    [FromTemplate] private ScrollArea _referencedScrollRect = null!;
    [FromTemplate] private ScrollArea _scrollRect = null!;
    [FromTemplate] private float _scrollScale = 0.5f;

    protected override void OnCreate() =>
        _referencedScrollRect.Scrolled += () => _scrollRect.NormalizedPosition = _referencedScrollRect.NormalizedPosition * _scrollScale;
}
