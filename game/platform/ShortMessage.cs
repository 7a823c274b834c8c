namespace Brindlecourt;

/// <summary>A few words that come and go by themselves. A new message takes the place of the last.</summary>
public sealed class ShortMessage : Behaviour
{
    [FromTemplate] private Label _text = null!;

    public static void Show(string message)
    {
        World.Find<ShortMessage>()?.Object.Destroy();
        Templates.Make<ShortMessage>("Prefab/Common/ShortMessage")._text.Text = message;
    }

    /// <summary>Called by the animation at its end.</summary>
    public void End() => Object.Destroy();
}
