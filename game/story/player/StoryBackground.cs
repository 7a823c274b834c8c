namespace Brindlecourt;

/// <summary>Hides the room for a page that plays outdoors or in the dark.</summary>
public sealed class StoryBackground : Behaviour
{
    [FromTemplate] private Image _image = null!;

    private readonly StoryShaker _shaker = new();

    public void UpdateImage(string? backgroundName) => _image.Color = backgroundName switch
    {
        null or "" => Color.White.WithAlpha(0f),
        "black" => new Color(0f, 0f, 0f),
        _ => Color.White,
    };

    public void Shake(StoryShakeCommand command) => _shaker.Shake(Object, command);
}
