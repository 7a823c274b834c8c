using System.Text.RegularExpressions;
using static Brindlecourt.StoryBodyMasterInfo;

namespace Brindlecourt.Content;

/// <summary>A page as people wrote it, with all that holds for it from earlier lines.</summary>
/// <param name="Label">The page's number where it has no label.</param>
internal sealed partial record StoryPage(int Line, string Label, Written? Music, string Background)
{
    public SpeakerFlag Speaker { get; set; }

    public Dictionary<SpeakerFlag, StoryRole> Roles { get; } = [];

    /// <summary>By language.</summary>
    public Dictionary<string, Written> Bodies { get; } = [];

    public StoryBodyMasterInfo ToRow(StoryScene scene, string language)
    {
        var (left, right, center) = (RoleAt(SpeakerFlag.Left), RoleAt(SpeakerFlag.Right), RoleAt(SpeakerFlag.Center));
        return new StoryBodyMasterInfo
        {
            StoryBodyKey = scene.KeyOf(Label),
            StoryKey = scene.Key,
            BGMName = Music?.Text ?? "",
            Speaker = Speaker,
            Background = Background,
            LeftCharacter = left.Figure.Text,
            LeftAnimation = left.Gesture,
            LeftFace = left.Face,
            LeftDirection = left.View,
            RightCharacter = right.Figure.Text,
            RightAnimation = right.Gesture,
            RightFace = right.Face,
            RightDirection = right.View,
            CenterCharacter = center.Figure.Text,
            CenterAnimation = center.Gesture,
            CenterFace = center.Face,
            CenterDirection = center.View,
            Body = JumpTarget().Replace(Bodies[language].Text, label => scene.KeyOf(label.Value)),
        };
    }

    private StoryRole RoleAt(SpeakerFlag place) => Roles.GetValueOrDefault(place) ?? new StoryRole(new Written("", Line), Line, "", "");

    [GeneratedRegex(@"(?<=\[([^\]]*,)?[^\],=]*jump[^\],=]*=)[^\],=]+", RegexOptions.IgnoreCase)]
    private static partial Regex JumpTarget();
}

/// <summary>What a figure does on one page.</summary>
/// <param name="Line">Where its gesture and its face are written.</param>
internal sealed record StoryRole(Written Figure, int Line, string Gesture, string Face, CharacterDirection View = default);

internal sealed record Written(string Text, int Line);
