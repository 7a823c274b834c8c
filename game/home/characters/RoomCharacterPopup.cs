namespace Brindlecourt;

/// <summary>The bubble of a figure in a room, which keeps clear of the event buttons and of other heads.</summary>
public sealed class RoomCharacterPopup : SpeechBubble
{
    // With the tip of its tail lower than this, a bubble of two lines stands below the buttons of an upright window.
    private const float LowTip = -1.92f;
    private const float LeanOfLow = 0.8f;

    [FromTemplate] private float _paddingLeftInWorldSpace = 1f;
    [FromTemplate] private float _paddingRightInWorldSpace = 1f;

    public event Action? OnTapped;

    /// <summary>The sides on which buttons stand.</summary>
    [Flags]
    public enum PaddingFlag
    {
        None = 0,
        Left = 1,
        Right = 2,
    }

    public PaddingFlag PopupPaddingFlag { get; set; }

    protected override float LeftMargin => (IsBeside(PaddingFlag.Left) ? _paddingLeftInWorldSpace : 0f) - BesideScreen;

    protected override float RightMargin => (IsBeside(PaddingFlag.Right) ? _paddingRightInWorldSpace : 0f) - BesideScreen;

    /// <summary>To the nearer side of the room, for beside a low bubble a taller figure may have its head.</summary>
    protected override float Lean => IsLow ? MathF.CopySign(LeanOfLow, Object.Position.X) : 0f;

    private bool IsLow => !Screen.IsWide && Object.Position.Y < LowTip;

    /// <summary>The room goes on there, and so do its bubbles.</summary>
    private static float BesideScreen => Screen.Margin / Screen.PixelsPerDesignPixel / Sprite.PixelsPerUnit;

    protected override void OnPopupPushed() => OnTapped?.Invoke();

    private bool IsBeside(PaddingFlag buttons) => !IsLow && (PopupPaddingFlag & buttons) != 0;
}
