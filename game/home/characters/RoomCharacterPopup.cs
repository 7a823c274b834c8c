namespace Brindlecourt;

/// <summary>The bubble of a figure in a room. It stays on the screen, clear of the event buttons, and points at its speaker.</summary>
public sealed class RoomCharacterPopup : SpeechBubble
{
    [FromTemplate] private SceneObject _edge = null!;
    [FromTemplate] private float _paddingLeftInWorldSpace = 1f;
    [FromTemplate] private float _paddingRightInWorldSpace = 1f;

    private SceneObject? _speaker;

    public event Action? OnTapped;

    /// <summary>The sides of the screen on which buttons stand.</summary>
    [Flags]
    public enum PaddingFlag
    {
        None = 0,
        Left = 1,
        Right = 2,
    }

    public PaddingFlag PopupPaddingFlag { get; set; }

    protected override void OnLayout()
    {
        AdjustPosition();
        AdjustEdgePosition();
    }

    public void Show(string message, SceneObject speaker)
    {
        _speaker = speaker;
        Open(message);
    }

    protected override void OnPopupPushed() => OnTapped?.Invoke();

    private static (float Left, float Right) SidesOf(Area area) =>
        (area.Object.ToWorld(area.Rectangle.Min).X, area.Object.ToWorld(area.Rectangle.Max).X);

    private void AdjustPosition()
    {
        var frame = FrameRect.Object;
        frame.LocalPosition = frame.LocalPosition with { X = 0f };
        var (left, right) = SidesOf(FrameRect);
        var leftmost = Camera.ScreenToWorld(Camera.Main, Vector2.Zero).X
            + ((PopupPaddingFlag & PaddingFlag.Left) != 0 ? _paddingLeftInWorldSpace : 0f);
        var rightmost = Camera.ScreenToWorld(Camera.Main, new Vector2(Screen.Width, 0f)).X
            - ((PopupPaddingFlag & PaddingFlag.Right) != 0 ? _paddingRightInWorldSpace : 0f);
        frame.Position += new Vector2(right > rightmost ? rightmost - right : MathF.Max(0f, leftmost - left), 0f);
    }

    private void AdjustEdgePosition()
    {
        var speakerX = (_speaker ?? Object).Position.X;
        var (left, right) = SidesOf(_edge.Parent!.Area!);
        var x = MathF.Max(left, MathF.Min(speakerX, right));
        _edge.Position = _edge.Position with { X = x };
        _edge.LocalScale = new Vector2(x < speakerX ? -1f : 1f, 1f);
    }
}
