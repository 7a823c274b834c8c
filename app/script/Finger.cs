using System.Collections;
using System.Numerics;

namespace Brindlecourt.App;

/// <summary>The finger of those who play the game by program.</summary>
internal static class Finger
{
    /// <summary>Goes down, moves between two pixels of the screen within so many seconds, and lifts a frame later at the earliest.</summary>
    public static IEnumerator Drag(Vector2 from, Vector2 to, float seconds)
    {
        Pointer.Press(from);
        var start = Time.ScreenNow;
        do
        {
            yield return null;
            Pointer.Move(Time.ScreenNow < start + seconds ? Vector2.Lerp(from, to, (float)(Time.ScreenNow - start) / seconds) : to);
        }
        while (Time.ScreenNow < start + seconds);

        Pointer.Lift();
        yield return null;
    }
}
