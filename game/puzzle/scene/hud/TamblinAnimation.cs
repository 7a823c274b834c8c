namespace Brindlecourt;

/// <summary>How the butler stands there.</summary>
public sealed class TamblinAnimation
{
    [FromTemplate] private string _body = "";

    /// <summary>On top of the body's; "" for the face that goes with it.</summary>
    [FromTemplate] private string _face = "";

    public string BodyAnimationName => _body;

    public string FaceAnimationName => _face;
}
