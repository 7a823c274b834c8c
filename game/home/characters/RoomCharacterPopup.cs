namespace Brindlecourt;

/// <summary>The bubble of a figure in a room, which keeps clear of the event buttons.</summary>
public sealed class RoomCharacterPopup : SpeechBubble
{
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

    protected override float LeftMargin => ((PopupPaddingFlag & PaddingFlag.Left) != 0 ? _paddingLeftInWorldSpace : 0f) - BesideScreen;

    protected override float RightMargin => ((PopupPaddingFlag & PaddingFlag.Right) != 0 ? _paddingRightInWorldSpace : 0f) - BesideScreen;

    /// <summary>The room goes on there, and so do its bubbles.</summary>
    private static float BesideScreen => Screen.Margin / Screen.PixelsPerDesignPixel / Sprite.PixelsPerUnit;

    protected override void OnPopupPushed() => OnTapped?.Invoke();
}
