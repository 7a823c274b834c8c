namespace Brindlecourt;

/// <summary>Covers something and uncovers it. This one has nothing to cover.</summary>
public class Fader : Behaviour
{
    public virtual void FadeOut(Action? callback)
    {
    }

    public virtual void FadeIn(Action? callback)
    {
    }
}
