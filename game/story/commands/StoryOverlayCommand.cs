namespace Brindlecourt;

/// <summary>Fades a colour over the whole screen, where it stays. The story waits for the fade.</summary>
public sealed class StoryOverlayCommand : StorySpecialCommand
{
    public const string CommandTag = "overlay";

    public StoryOverlayCommand(StoryCommandSource source)
    {
        StartColor = ReadColor(source, "start_color", "start_alpha");
        EndColor = ReadColor(source, "end_color", "end_alpha");
        Duration = source.ReadNumber("duration", 1f);
    }

    public Color StartColor { get; }

    public Color EndColor { get; }

    public float Duration { get; }

    public override StoryProcessFlag OnProcessed(StoryCommandArgument arg) => Publish(arg, StoryProcessFlag.BreakOnFinished);

    /// <summary>A colour brings its own alpha, so the order of the two keys counts.</summary>
    private static Color ReadColor(StoryCommandSource source, string colorKey, string alphaKey)
    {
        var color = default(Color);
        foreach (var (key, value) in source.Read(key => key == colorKey || key == alphaKey))
        {
            if (key == alphaKey)
            {
                color = color.WithAlpha(source.ToNumber(value) ?? 0f);
            }
            else if (ToColor(value) is { } read)
            {
                color = read;
            }
            else
            {
                source.NoteMistake(value, "black, white or a colour like #FFD35A");
            }
        }

        return color;
    }

    private static Color? ToColor(string value) => value.ToLowerInvariant() switch
    {
        "black" => new Color(0f, 0f, 0f),
        "white" => Color.White,
        _ => Color.TryParse(value, out var color) ? color : null,
    };
}
