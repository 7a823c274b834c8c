using System.Numerics;
using System.Runtime.InteropServices;

namespace Brindlecourt.Engine.Desktop;

/// <summary>
/// Passes mouse, fingers and keys on as they arrive, in order: asking for their state once a frame would miss a quick click.
/// </summary>
internal sealed class WindowEvents : IDisposable
{
    private const int MouseId = 0;

    // The system calls it for as long as it is registered.
    private readonly Sdl.EventWatch _watch;
    private bool _isMouseDown;

    public WindowEvents()
    {
        _watch = Watch;
        Sdl.AddEventWatch(_watch, 0);
    }

    /// <summary>The part of the window that shows the screen, in pixels from the upper left.</summary>
    public Microsoft.Xna.Framework.Rectangle ScreenArea { get; set; }

    public Vector2 WindowSize { get; set; }

    public bool IsMinimized { get; private set; }

    private float DrawnPixelsPerPixel => Screen.Width / MathF.Max(1f, ScreenArea.Width);

    public void Dispose() => Sdl.RemoveEventWatch(_watch, 0);

    public Vector2 ToWindow(Vector2 screen) =>
        new Vector2(ScreenArea.X, ScreenArea.Bottom) + (new Vector2(screen.X, -screen.Y) / DrawnPixelsPerPixel);

    private int Watch(nint data, nint e)
    {
        switch ((Sdl.EventType)Marshal.ReadInt32(e))
        {
            case Sdl.EventType.Window:
                IsMinimized = (Sdl.WindowChange)Marshal.ReadByte(e, 12) switch
                {
                    Sdl.WindowChange.Minimized => true,
                    Sdl.WindowChange.Shown or Sdl.WindowChange.Maximized or Sdl.WindowChange.Restored => false,
                    _ => IsMinimized,
                };
                break;
            case Sdl.EventType.KeyDown:
                PressKey(
                    scanCode: Marshal.ReadInt32(e, 16),
                    letter: (char)Marshal.ReadInt32(e, 20),
                    modifiers: Marshal.ReadInt16(e, 24),
                    isRepeated: Marshal.ReadByte(e, 13) != 0);
                break;
            case Sdl.EventType.TextEditing:
                Keys.Compose(Marshal.PtrToStringUTF8(e + 12) ?? "");
                break;
            case Sdl.EventType.TextInput:
                Keys.Compose("");
                Keys.Type(Marshal.PtrToStringUTF8(e + 12) ?? "");
                break;
            case Sdl.EventType.MouseDown when IsLeftButton(e) && IsOnScreen(MousePlace(e, 20)):
                _isMouseDown = true;
                Pointer.Press(MousePlace(e, 20), MouseId);
                break;
            case Sdl.EventType.MouseMove when _isMouseDown:
                Pointer.Move(MousePlace(e, 20), MouseId);
                break;
            case Sdl.EventType.MouseUp when IsLeftButton(e) && _isMouseDown:
                _isMouseDown = false;
                Pointer.Move(MousePlace(e, 20), MouseId);
                Pointer.Lift(MouseId);
                break;
            case Sdl.EventType.MouseWheel:
                Pointer.Scroll(MousePlace(e, 36), new Vector2(ReadFloat(e, 28), ReadFloat(e, 32)));
                break;
            case Sdl.EventType.FingerDown when IsOnScreen(FingerPlace(e)):
                Pointer.Press(FingerPlace(e), FingerId(e));
                break;
            case Sdl.EventType.FingerMove:
                Pointer.Move(FingerPlace(e), FingerId(e));
                break;
            case Sdl.EventType.FingerUp:
                Pointer.Lift(FingerId(e));
                break;
        }

        return 0;
    }

    private static void PressKey(int scanCode, char letter, int modifiers, bool isRepeated)
    {
        const int ControlOrCommand = 0x0CC0;
        if (Keys.Composition.Length > 0)
        {
            return; // it belongs to the text that is being composed
        }

        Key? key = scanCode switch
        {
            41 => isRepeated ? null : Key.Back, // held down, it would close one window after the other
            40 or 88 => Key.Enter,
            42 => Key.EraseBefore,
            76 => Key.EraseAfter,
            80 => Key.Left,
            79 => Key.Right,
            74 => Key.Home,
            77 => Key.End,
            _ => letter == 'v' && (modifiers & ControlOrCommand) != 0 ? Key.Paste : null,
        };
        if (key is { } known)
        {
            Keys.Press(known);
        }
    }

    private static bool IsLeftButton(nint e) => Marshal.ReadByte(e, 16) == 1;

    private static int FingerId(nint e) => MouseId + 1 + (int)Marshal.ReadInt64(e, 16);

    private static float ReadFloat(nint e, int offset) => BitConverter.Int32BitsToSingle(Marshal.ReadInt32(e, offset));

    private static bool IsOnScreen(Vector2 place) => new Rect(0f, 0f, Screen.Width, Screen.Height).Contains(place);

    private Vector2 MousePlace(nint e, int offset) => ToScreen(new Vector2(Marshal.ReadInt32(e, offset), Marshal.ReadInt32(e, offset + 4)));

    private Vector2 FingerPlace(nint e) => ToScreen(new Vector2(ReadFloat(e, 24), ReadFloat(e, 28)) * WindowSize);

    private Vector2 ToScreen(Vector2 window) =>
        new Vector2(window.X - ScreenArea.X, ScreenArea.Bottom - window.Y) * DrawnPixelsPerPixel;
}
