namespace Brindlecourt;

/// <summary>Shakes one thing for the story.</summary>
public sealed class StoryShaker
{
    private Tween? _shake;

    /// <param name="scale">How much of the thing's own units a design pixel is.</param>
    public void Shake(SceneObject target, StoryShakeCommand command, float scale = 1f)
    {
        // A shake returns to where it began, so one that began in the middle of another would leave the thing out of place.
        _shake?.Complete();
        var seconds = Math.Max(0f, command.Duration);
        _shake = target.Shake(command.Strength * scale, (int)MathF.Ceiling(command.Vibrato * seconds), seconds);
    }
}
