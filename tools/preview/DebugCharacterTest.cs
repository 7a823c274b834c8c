using Brindlecourt.Engine;

namespace Brindlecourt.Preview;

/// <summary>A figure with a gesture, a face and a view: "figure:tamblin:bow:face_shy:view_side". Each of the three may be empty.</summary>
internal static class DebugCharacterTest
{
    public const string Prefix = "figure:";

    public static void Show(string[] words)
    {
        var skeleton = new SceneObject("Figure") { LocalPosition = new(0f, -4f) }.AddComponent<FigurePlayer>();
        skeleton.Figure = Engine.Pictures.GetFigure("chara/" + words[1].ToLowerInvariant());
        var animation = new SkeletonCharacterAnimation(skeleton);
        animation.PlayBodyAnimation(words.ElementAtOrDefault(2) ?? "");
        animation.ChangeFace(words.ElementAtOrDefault(3) ?? "");
        if (SkeletonCharacterAnimation.DirectionOf(words.ElementAtOrDefault(4) ?? "") is { } direction)
        {
            animation.SetDirection(direction);
        }

        skeleton.Refresh();
    }
}
