namespace Brindlecourt;

/// <summary>How fast the rest of the page is typed.</summary>
public sealed class StoryTextSpeedCommand(StoryCommandSource source) : StoryEffectCommand
{
    public const string CommandTag = "text_speed";

    /// <summary>Seconds from one letter to the next.</summary>
    public float Interval { get; } = source.ReadText(CommandTag) switch
    {
        "" or ['m' or 'M', ..] => StoryConstants.TextSpeedMiddle,
        ['l' or 'L', ..] => StoryConstants.TextSpeedLow,
        ['h' or 'H', ..] => StoryConstants.TextSpeedHigh,
        var value => Math.Max(0f, source.ToNumber(value) ?? StoryConstants.TextSpeedMiddle),
    };
}
