namespace Brindlecourt;

/// <summary>The speech bubble of a lesson.</summary>
public sealed class PuzzleTutorialMessage : Behaviour
{
    [FromTemplate] private Label _text = null!;
    [FromTemplate] private SceneObject _tapMark = null!;

    /// <summary>Shows the mark that says that a tap goes on.</summary>
    public bool IsTapAsked
    {
        set => _tapMark.SetActive(value);
    }

    public void SetMessage(string text) => _text.Text = text;
}
