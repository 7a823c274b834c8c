using System.Collections;

namespace Brindlecourt;

/// <summary>
/// Lies over a window, or over a scene's buttons, that have come up under a busy hand. Until the player can have seen what is
/// asked, no press and no back key answers it.
/// </summary>
public sealed class InputGuard : Behaviour
{
    /// <summary>For the answer to a click: its second half is no answer.</summary>
    public const float DoubleClickSeconds = 0.5f;

    /// <summary>For what comes up by itself.</summary>
    public const float SurpriseSeconds = 0.8f;

    public static void Cover(SceneObject window, float seconds)
    {
        var cover = StackableCanvasSeparator.Cover(window);
        cover.AddComponent<InputGuard>();
        cover.CallAfter(seconds, cover.Destroy).OnScreenTime();
    }

    protected override void OnStart() => StartRoutine(TakeBackKey());

    private static IEnumerator TakeBackKey()
    {
        while (true)
        {
            Keys.Take(Key.Back);
            yield return null;
        }
    }
}
