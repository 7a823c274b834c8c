namespace Brindlecourt;

/// <summary>The letter box on the highest cloud.</summary>
public sealed class BalloonEventGoal : Behaviour
{
    private const string ANIMATION_CLEAR = "clear_loop";

    [FromTemplate] private FigurePlayer _skeleton = null!;

    public void PlayClear() => _skeleton.Play(0, ANIMATION_CLEAR, loops: true);
}
